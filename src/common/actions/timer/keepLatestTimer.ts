import { resetSecondsAndMilliseconds } from '../../lib/timer';
import { getTimerById } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import { getOutrunTimers, noteOutrunTimers } from './outrunTimers';
import { stopTimer } from './stopTimer';
import { updateTimer } from './timer';

/** `end` is when the next timer began: the time since would count twice. */
const endTimer =
  (timerId: string, end: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const find = () => getTimerById(getState(), timerId);
    if (find()?.active && !(await dispatch(stopTimer(timerId)))) return;

    const { end_timestamp, start_timestamp } = find() ?? {};
    if (!end_timestamp || !start_timestamp) return;
    const lastMinute = resetSecondsAndMilliseconds(end_timestamp);
    // What people write by hand, and so want, are whole minutes.
    const isByHand = lastMinute === end_timestamp;
    if (isByHand || lastMinute <= resetSecondsAndMilliseconds(end)) return;
    await dispatch(updateTimer({ _id: timerId, start_timestamp, end_timestamp: end }));
  };

/** Of the account's timers only the one that was started last goes on. Never rejects. */
export const keepLatestTimer = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  noteOutrunTimers(getState());
  return Promise.all(getOutrunTimers().map(([id, end]) => dispatch(endTimer(id, end))));
};
