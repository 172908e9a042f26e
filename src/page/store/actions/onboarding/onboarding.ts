/*
 * Marks the introduction as completed, on the machine first and then in the store. Both steps
 * share one `try`, so a failed write is logged and the store keeps its old mark.
 */
import { logFailure } from '@/common/lib/logFailure';
import type { TimerAppThunk } from '../../../state/timerAppState';
import type { OnboardingAction } from './actionRecords';
import { ONBOARDING_SET_COMPLETED } from './actionTypes';
import { setOnboardingLocalState } from './localState';

/** Done when the call returns. Never rejects. */
export const setOnboardingCompleted =
  (): TimerAppThunk<Promise<void>> => async (dispatch, getState) => {
    try {
      const { accountId } = getState().onboarding;
      // Without an account there is no key to store under; the slice is marked all the same.
      if (accountId) setOnboardingLocalState({ [accountId]: { completed: true } });
      dispatch<OnboardingAction>({
        type: ONBOARDING_SET_COMPLETED,
        onboarding: { completed: true },
      });
    } catch (error) {
      logFailure(error);
    }
  };
