import { ensureTimerLoaded, fetchLoggedTime } from '@/common/actions';
import { logFailure } from '@/common/lib/logFailure';
import { delay } from '@/common/lib/promise';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { selectDatesManager } from '@/common/selectors/currentUser/datesManager';
import { addDaysToDateText } from '@/libs/dates/dateText';
import { loadQuietly } from '@/page/lib/connection';
import type { TimerAppState, TimerAppThunk } from '@/page/state/timerAppState';
import { catchUpSchedule, getShownDays } from './catchUpSchedule';

const CHECK_INTERVAL = 100;
const FIRST_RETRY_DELAY = 5000;
const LAST_RETRY_DELAY = 5 * 60_000;

/** These resolve with whether the service has answered. */
type Reload = (isDue: () => boolean, isRetry: boolean) => TimerAppThunk<Promise<boolean>>;

/** A load that is under way may have been asked too early, and would have the last word. */
const waitWhile = async (isLoading: () => boolean) => {
  while (isLoading()) await delay(CHECK_INTERVAL);
};

const reloadTimers: Reload = () => async (dispatch, getState) => {
  await waitWhile(() => getState().timer.loadState === 'LOADING');
  await dispatch(ensureTimerLoaded(true));
  return getState().timer.loadState !== 'LOAD_FAILED';
};

/** The first days of the weeks whose logged time is loaded once only, and of this week. */
const getLoggedWeeks = (state: TimerAppState) => {
  const dates = selectDatesManager(state);
  const owner = `${state.currentUser.people_id}:`;
  const loaded = Object.keys(state.loggedTimes.fetchedLoggedTime)
    .filter((key) => key.startsWith(owner))
    .map((key) => key.slice(owner.length));
  const shown = getShownDays(state);
  return [
    dates.fromNum(dates.getCurrentWeek() * 7),
    ...loaded,
    ...(shown ? [shown.startDate, addDaysToDateText(shown.endDate, -7)] : []),
  ].sort();
};

const reloadLoggedTime: Reload = () => async (dispatch, getState) => {
  await waitWhile(() => getState().loggedTimes.loadState === 'LOADING');
  const weeks = getLoggedWeeks(getState());
  const [first = ''] = weeks;
  const last = addDaysToDateText(weeks.at(-1) ?? first, 6);
  await dispatch(fetchLoggedTime(getState().currentUser.people_id, first, last, true));
  return getState().loggedTimes.loadState !== 'LOAD_FAILED';
};

const reloadSchedule: Reload = (isDue, isRetry) => async (dispatch, getState) => {
  await waitWhile(() => getState().tasks.isLoading || getState().timeoffs.isLoading);
  try {
    await dispatch(catchUpSchedule(isDue, isRetry));
    return true;
  } catch (error) {
    logFailure('Failed to load the schedule again', error);
    return false;
  }
};

/**
 * Brings back what was changed while no connection told of it. Tries again, more and more rarely,
 * for as long as the new connection lasts and the service hasn't answered.
 */
export const catchUp = (): TimerAppThunk<Promise<void>> => async (dispatch) => {
  const { uuid } = liveUpdateSession;
  const isDue = () => liveUpdateSession.isOpen && liveUpdateSession.uuid === uuid;
  const persist = async (reload: Reload) => {
    for (let wait = FIRST_RETRY_DELAY; isDue(); wait = Math.min(wait * 2, LAST_RETRY_DELAY)) {
      if (await loadQuietly(() => dispatch(reload(isDue, wait > FIRST_RETRY_DELAY)))) return;
      await delay(wait);
    }
  };
  await Promise.all([reloadTimers, reloadLoggedTime, reloadSchedule].map(persist));
};
