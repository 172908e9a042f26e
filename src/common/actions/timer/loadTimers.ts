import { addDays } from 'date-fns';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dates';
import { logger } from '@/libs/logger/logger';
import type { DateText } from '@/libs/types/dateText';
import type { Timer } from '@/libs/types/timer';
import { api3 } from '../../api3/api3';
import { readPatiently } from '../../lib/answers/readPatiently';
import { type TimerState, timerChanges } from '../../reducers/timer';
import type { ReduxState } from '../../store/reduxState';
import type { AppThunk } from '../../store/types';
import type { TimerAction } from './actionRecords';
import { TIMER_FETCH_BEGIN, TIMER_FETCH_ERROR, TIMER_FETCH_SUCCESS } from './actionTypes';

/** Timers as the service has them; those that change meanwhile as the store has them. */
const requestTimers = async (
  load: () => Promise<Timer[]>,
  getState: () => ReduxState,
): Promise<Timer[]> => {
  const { getBrought, findStored } = timerChanges.watch(getState);
  const loaded = await load();

  const changes = new Map(
    getBrought().map((change) => [change._id, findStored(change._id) ?? change]),
  );
  const changed = [...changes.values()].filter((change): change is Timer => 'active' in change);
  // When a day ends the page stops timers by itself; what became of them, only the service knows.
  if (changed.some(({ long_running }) => long_running)) return requestTimers(load, getState);
  return [...loaded.filter(({ _id }) => !changes.has(_id)), ...changed];
};

const loadAllTimers = async () => {
  const running = await readPatiently(api3.getActiveTimers);
  return [...running, ...(await readPatiently(api3.getInactiveTimers))];
};

/** Replaces all timers by the service's, even while another load is under way. Never rejects. */
export const reloadTimers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch<TimerAction>({ type: TIMER_FETCH_BEGIN });
  try {
    const timers = await requestTimers(loadAllTimers, getState);
    dispatch<TimerAction>({ type: TIMER_FETCH_SUCCESS, shouldRefresh: true, timers });
  } catch (error) {
    logger.error('There an error while fetching active and inactive timers', error);
    dispatch<TimerAction>({ type: TIMER_FETCH_ERROR });
  }
};

/** Never rejects. */
export const ensureTimerLoaded =
  (force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { loadState } = getState().timer;
    if (loadState === 'LOADING' || (loadState === 'LOADED' && !force)) return;
    await dispatch(reloadTimers());
  };

/** Adds the running timers that the store lacks. Never rejects. */
export const ensureActiveTimerLoaded =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    try {
      const timers = await requestTimers(api3.getActiveTimers, getState);
      dispatch<TimerAction>({ type: TIMER_FETCH_SUCCESS, shouldRefresh: false, timers });
    } catch (error) {
      logger.error('Failed to fetch active timers', error);
    }
  };

const moveDate = (date: DateText, days: number) =>
  formatToTavroDate(addDays(parseTavroDate(date), days));

/** The store keeps one range, so days between it and the wanted ones are loaded too. */
const closeGap = (
  start: DateText,
  end: DateText,
  { start_date, end_date }: TimerState['fetchedRange'],
) => ({
  start_date: end_date && start > end_date ? moveDate(end_date, 1) : start,
  end_date: start_date && end < start_date ? moveDate(start_date, -1) : end,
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
      const timers = await requestTimers(() => api3.getInactiveTimers(range), getState);
      dispatch<TimerAction>({
        type: TIMER_FETCH_SUCCESS,
        fetchedRange: range,
        shouldRefresh: false,
        timers,
      });
    } catch (error) {
      logger.error('There was an error while fetching a range of inactive timers', error);
      dispatch<TimerAction>({ type: TIMER_FETCH_ERROR });
    }
  };
