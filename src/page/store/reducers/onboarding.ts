import type { OnboardingState } from '../../state/onboarding';
import type { OnboardingAction } from '../actions/onboarding/actionRecords';
import {
  ONBOARDING_SET_COMPLETED,
  ONBOARDING_SET_INITAL_STATE,
} from '../actions/onboarding/actionTypes';
import { getOnboardingLocalState } from '../actions/onboarding/localState';

const DEFAULT_STATE: OnboardingState = { completed: false };

/** What can't be read counts as not seen, or nobody could sign in. */
const hasCompleted = (accountId: number): boolean => {
  try {
    return getOnboardingLocalState()[accountId]?.completed === true;
  } catch {
    return false;
  }
};

const onboarding = (
  state: OnboardingState = DEFAULT_STATE,
  action: OnboardingAction,
): OnboardingState => {
  switch (action.type) {
    case ONBOARDING_SET_COMPLETED:
      return { ...state, ...action.onboarding };
    case ONBOARDING_SET_INITAL_STATE: {
      const accountId = action.account?.id;
      if (!accountId) return state;
      return { accountId, completed: state.completed || hasCompleted(accountId) };
    }
    default:
      return state;
  }
};

export default onboarding;
