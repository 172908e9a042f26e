import { endOfWeek, startOfWeek } from 'date-fns';
import { ensureTimerLoaded, fetchLoggedTime } from '@/common/actions';
import { delay } from '@/common/lib/promise';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { formatToTavroDate } from '@/libs/dates/dateText';
import type { TimerAppThunk } from '@/page/state/timerAppState';

const CHECK_INTERVAL = 100;
const FIRST_RETRY_DELAY = 5000;
const LAST_RETRY_DELAY = 5 * 60_000;

const reloadTimers = (): TimerAppThunk<Promise<void>> => async (dispatch, getState) => {
  // One that is under way may have been asked too early, and would turn this one down.
  while (getState().timer.loadState === 'LOADING') await delay(CHECK_INTERVAL);
  await dispatch(ensureTimerLoaded(true));
};

/** All days that the schedule has shown, or this week. */
const reloadLoggedTime = (): TimerAppThunk<Promise<void>> => (dispatch, getState) => {
  const { currentUser, schedule } = getState();
  const first = schedule.startDate ?? formatToTavroDate(startOfWeek(new Date()));
  const last = schedule.endDate ?? formatToTavroDate(endOfWeek(new Date()));
  return dispatch(fetchLoggedTime(currentUser.people_id, first, last, true));
};

/**
 * Brings back what was changed while no connection told of it. Tries again, more and more rarely,
 * for as long as the new connection lasts and the service hasn't answered.
 */
export const catchUp = (): TimerAppThunk<Promise<void>> => async (dispatch, getState) => {
  const { uuid } = liveUpdateSession;
  const isDue = () => liveUpdateSession.isOpen && liveUpdateSession.uuid === uuid;
  for (let wait = FIRST_RETRY_DELAY; isDue(); wait = Math.min(wait * 2, LAST_RETRY_DELAY)) {
    await Promise.all([dispatch(reloadTimers()), dispatch(reloadLoggedTime())]);
    const { timer, loggedTimes } = getState();
    if (timer.loadState !== 'LOAD_FAILED' && loggedTimes.loadState !== 'LOAD_FAILED') return;
    await delay(wait);
  }
};
