/*
 * Types the onboarding actions as a union told apart by `type`, so checking it narrows to the
 * matching payload.
 */
import type { OnboardingState } from '../../../state/onboarding';
import type { ONBOARDING_SET_COMPLETED, ONBOARDING_SET_INITAL_STATE } from './actionTypes';

export type OnboardingAction =
  | { type: typeof ONBOARDING_SET_COMPLETED; onboarding: Partial<OnboardingState> }
  /** Tells whose introduction it is. */
  | { type: typeof ONBOARDING_SET_INITAL_STATE; account?: { id?: number } };
