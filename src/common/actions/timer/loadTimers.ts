import { addDaysToDateText } from '@/libs/dates/dateText';
import type { DateText } from '@/libs/types/dateText';
import { api3 } from '../../api3/api3';
import { logFailure } from '../../lib/logFailure';
import { hasLossLasted, service } from '../../lib/request/outages';
import type { AppThunk } from '../../state/appThunk';
import type { TimerState } from '../../state/timer';
import type { TimerAction } from './actionRecords';
import { TIMER_FETCH_BEGIN, TIMER_FETCH_ERROR } from './actionTypes';
import { keepLatestTimer } from './keepLatestTimer';
import { loadRunning, reloadTimers, storeTimers } from './reloadTimers';

/** Never rejects. */
export const ensureTimerLoaded =
  (force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().timer;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !force)) return;
    await dispatch(reloadTimers());
    dispatch(keepLatestTimer());
  };

/** A service that stays away is asked once: the next question follows anyway. */
const askForRunning = () =>
  service.isLost && hasLossLasted() ? api3.getActiveTimers() : loadRunning();

/** Adds the running timers that the store lacks; resolves with whether it could. Never rejects. */
export const ensureActiveTimerLoaded = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  try {
    await dispatch(storeTimers(askForRunning, { shouldRefresh: false }));
    return true;
  } catch (error) {
    logFailure('Failed to fetch active timers', error);
    return false;
  }
};

/** The store keeps one range, so days between it and the wanted ones are loaded too. */
const closeGap = (
  start: DateText,
  end: DateText,
  { start_date, end_date }: TimerState['fetchedRange'],
) => ({
  start_date: end_date && start > end_date ? addDaysToDateText(end_date, 1) : start,
  end_date: start_date && end < start_date ? addDaysToDateText(start_date, -1) : end,
});

/** Loads the finished timers of the days unless they are loaded. Never rejects. */
export const fetchTimersFromRange =
  (start: DateText, end: DateText): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { fetchedRange } = getState().timer;
    const { start_date, end_date } = fetchedRange;
    if (start_date && end_date && start >= start_date && end <= end_date) return;

    dispatch<TimerAction>({ type: TIMER_FETCH_BEGIN });
    try {
      const range = closeGap(start, end, fetchedRange);
      const load = () => api3.getInactiveTimers(range);
      await dispatch(storeTimers(load, { fetchedRange: range, shouldRefresh: false }));
    } catch (error) {
      logFailure('There was an error while fetching a range of inactive timers', error);
      dispatch<TimerAction>({ type: TIMER_FETCH_ERROR });
    }
  };
