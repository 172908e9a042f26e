import type { Action } from 'redux';
import type { AppDispatch, AppThunk } from '../../state/appThunk';

let time = 0;
const sendingTimes = new WeakMap<object, number>();

/** Later than all that was given before. */
export const getNextTime = (): number => {
  time += 1;
  return time;
};

/** When the request went out that the action answers; none for what is news as it comes. */
export const getSendingTime = (action: object): number | undefined => sendingTimes.get(action);

/**
 * Called when a request goes out; gives the dispatch for its answer. What the store has learnt of a
 * record in the meantime stays as it is, and what is deleted doesn't come back.
 */
export const awaitAnswer = <State>(dispatch: AppDispatch<State>): AppDispatch<State> => {
  const sentAt = getNextTime();
  const receive = (action: Action | AppThunk<unknown, State>): unknown => {
    if (typeof action === 'function') {
      return dispatch((_dispatch, getState) => action(receive as AppDispatch<State>, getState));
    }
    sendingTimes.set(action, sentAt);
    return dispatch(action);
  };
  return receive as AppDispatch<State>;
};
