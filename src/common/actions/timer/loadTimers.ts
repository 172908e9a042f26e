import { addDays } from 'date-fns';
import { formatToTavroDate, parseTavroDate } from '@/libs/dates/dates';
import { logger } from '@/libs/logger/logger';
import type { DateText } from '@/libs/types/dateText';
import type { Timer } from '@/libs/types/timer';
import { api3 } from '../../api3/api3';
import { type TimerState, timerChanges } from '../../reducers/timer';
import type { ReduxState } from '../../store/reduxState';
import type { AppThunk } from '../../store/types';
import type { TimerAction } from './actionRecords';
import { TIMER_FETCH_BEGIN, TIMER_FETCH_ERROR, TIMER_FETCH_SUCCESS } from './actionTypes';

/** All timers as the service has them, and what the store was brought since it was asked. */
const requestAllTimers = async (getState: () => ReduxState) => {
  const getChanges = timerChanges.watch(() => getState().timer);
  const running = await api3.getActiveTimers();
  const answered = [...running, ...(await api3.getInactiveTimers())];
  return { answered, changes: getChanges() };
};

type Reply = Awaited<ReturnType<typeof requestAllTimers>>;

/** The answer, but for timers that changed meanwhile: of those the store knows more. */
const getNewest = ({ answered, changes }: Reply, stored: readonly Timer[]): readonly Timer[] => {
  if (changes.length === 0) return answered;
  const changed = new Map<string, Timer | undefined>();
  for (const change of changes) changed.set(change._id, 'active' in change ? change : undefined);
  for (const timer of stored) if (changed.has(timer._id)) changed.set(timer._id, timer);
  for (const [id, timer] of changed) {
    // The page ends timers by itself when the day does, until the service tells what became of them.
    if (timer?.long_running) changed.delete(id);
  }
  return [
    ...answered.filter(({ _id }) => !changed.has(_id)),
    ...[...changed.values()].filter((timer) => timer !== undefined),
  ];
};

/** Replaces all timers by the service's, even while another load is under way. Never rejects. */
export const reloadTimers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch<TimerAction>({ type: TIMER_FETCH_BEGIN });
  try {
    let reply = await requestAllTimers(getState);
    if (reply.changes.length > 0) reply = await requestAllTimers(getState);
    const timers = getNewest(reply, getState().timer.timers);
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
export const ensureActiveTimerLoaded = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const timers = await api3.getActiveTimers();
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
      const timers = await api3.getInactiveTimers(range);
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
