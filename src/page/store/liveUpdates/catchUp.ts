import { logFailure } from '@/common/lib/logFailure';
import { delay } from '@/common/lib/promise';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { emptyOnSignOut, rememberSession } from '@/common/lib/request/sessionCaches';
import { getJWTAccessToken } from '@/common/lib/request/tokens/getJWTAccessToken';
import { retryLoadsNow } from '@/page/lib/connection';
import { persistLoad, retryOutdated } from '@/page/lib/persistLoad';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { catchUpSchedule } from './catchUpSchedule';
import { LIST_LOADS, type Load, loadLock, loadTimers, loadUser, waitWhile } from './companyLoads';
import { loadLoggedTime, loadOneOffs } from './weekLoads';

/** How long loads wait for the live connection, from which on no change is missed. */
const CONNECTION_TIME = 5000;

/** The last turn of each load. */
const turns = new Map<Load, { isAsked: boolean; answer: Promise<boolean> }>();
/** Ends the attempts of whoever wanted a load last. */
const attempts = new Map<Load, AbortController>();
emptyOnSignOut(() => {
  for (const each of attempts.values()) each.abort();
  attempts.clear();
  turns.clear();
});

let isRetry = false;
const loadSchedule: Load = () => async (dispatch, getState) => {
  await waitWhile(() => getState().tasks.isLoading || getState().timeoffs.isLoading);
  try {
    await dispatch(catchUpSchedule(isRetry));
    isRetry = false;
    return true;
  } catch (error) {
    isRetry = true;
    logFailure('Failed to load the schedule again', error);
    return false;
  }
};

const waitForConnection = () => {
  const end = Date.now() + CONNECTION_TIME;
  return waitWhile(() => !liveUpdateSession.isOpen && Date.now() < end);
};

/**
 * Asks once the former answer is there. However many want it until then, for whatever reason, share
 * that one turn, so that none pile up.
 */
const loadInTurn =
  (load: Load): ReturnType<Load> =>
  (dispatch) => {
    const former = turns.get(load);
    if (former && !former.isAsked) return former.answer;
    const isSameSession = rememberSession();
    const takeTurn = async (): Promise<boolean> => {
      await Promise.allSettled([former?.answer]);
      // Until whoever is here has signed in again, the service would only refuse.
      const token = await dispatch(getJWTAccessToken());
      if (token) await waitForConnection();
      turn.isAsked = true;
      if (!isSameSession()) return true;
      return token ? dispatch(load()) : false;
    };
    const turn = { isAsked: false, answer: takeTurn() };
    turns.set(load, turn);
    return turn.answer;
  };

/** Tries again what the service refuses, more and more rarely, until the load is wanted anew. */
const bring =
  (load: Load, retry?: typeof retryOutdated): TimerAppThunk<Promise<void>> =>
  (dispatch) => {
    attempts.get(load)?.abort();
    const own = new AbortController();
    attempts.set(load, own);
    return persistLoad(() => dispatch(loadInTurn(load)), own.signal, retry);
  };

const bringSchedule = () => bring(loadSchedule, retryOutdated);

/** Milliseconds. What is too much for a push comes in swarms, to every window of the company. */
const SWARM = 2000;
let isReloadDue = false;

/** Brings the tasks and the time off of the shown days to what the service holds. */
export const reloadSchedule = (): TimerAppThunk<Promise<void>> => async (dispatch) => {
  if (isReloadDue) return;
  isReloadDue = true;
  const isSameSession = rememberSession();
  await delay(SWARM);
  isReloadDue = false;
  if (isSameSession()) await dispatch(bringSchedule());
};

/**
 * Brings back what was changed while no connection told of it, or the machine slept. Right after a
 * start, which has just loaded the company's lists, the week and the timers are enough.
 */
export const catchUp =
  (isRightAfterStart = false): TimerAppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isRightAfterStart) retryLoadsNow();
    const others = isRightAfterStart ? [loadTimers] : [loadLock, loadUser, ...LIST_LOADS];
    await Promise.all([
      // Without these nobody knows what the day holds by now: the user is told.
      dispatch(bringSchedule()),
      dispatch(bring(loadLoggedTime, retryOutdated)),
      ...[loadOneOffs, ...others].map((load) => dispatch(bring(load))),
    ]);
  };
