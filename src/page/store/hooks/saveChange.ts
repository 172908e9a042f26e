import { useMemo } from 'react';
import type { AppDispatch, AppThunk } from '@/common/state/appThunk';
import { isRecord } from '@/libs/utils/records';
import type { TimerAppState } from '../../state/timerAppState';
import { useTimerAppDispatchStrict } from '../storeAccess';

export type Dispatch = AppDispatch<TimerAppState>;
type Change<Result> = AppThunk<Promise<Result>, TimerAppState>;

/** What an action gives when the service has taken the change. */
type Taken<Result> = Exclude<Result, false | { error: unknown }>;

/**
 * Resolves when the service has taken the change, and rejects when it has refused it. The actions
 * themselves reject, resolve with a record that holds the error, or resolve with false.
 */
export const saveChange = async <Result>(
  dispatch: Dispatch,
  change: Change<Result>,
): Promise<Taken<Result>> => {
  const result = await dispatch(change);
  if (result === false) throw new Error('The service didn’t take the change');
  if (isRecord(result) && 'error' in result) throw result.error;
  return result as Taken<Result>;
};

/** An operation of a screen on one record. */
export const saving =
  <Item, Result>(dispatch: Dispatch, action: (item: Item) => Change<Result>) =>
  async (item: Item) =>
    saveChange(dispatch, action(item));

/** The same operations for as long as the store stays the same. */
export const useMutations = <Operations>(create: (dispatch: Dispatch) => Operations) => {
  const dispatch = useTimerAppDispatchStrict();
  return useMemo(() => create(dispatch), [create, dispatch]);
};
