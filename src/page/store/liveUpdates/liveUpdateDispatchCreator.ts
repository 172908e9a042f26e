import type { Action } from 'redux';
import { logFailure } from '@/common/lib/logFailure';
import type { AppDispatch } from '@/common/state/appThunk';
import type { TimerAppState } from '@/page/state/timerAppState';

type DraftAction = { type: string | undefined; [field: string]: unknown };

/** A change that fails is logged, and costs none of those that came with it. */
export const applyOrLog = (apply: () => unknown): void => {
  const run = async () => apply();
  run().catch((error) => logFailure('A live update could not be applied', error));
};

/** Dispatches records as pushed changes; one without a type is of no slice. */
export const liveUpdateDispatchCreator =
  (dispatch: AppDispatch<TimerAppState>) =>
  ({ type, ...fields }: DraftAction): void => {
    if (!type) return;
    const action: Action = Object.assign(fields, { type, isLiveUpdate: true });
    applyOrLog(() => dispatch(action));
  };
