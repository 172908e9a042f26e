import { logFailure } from '@/common/lib/logFailure';
import { delay } from '@/common/lib/promise';
import { hasMetSilence } from '@/common/lib/request/fetchInTime';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import { emptyOnSignOut, rememberSession } from '@/common/lib/request/sessionCaches';
import { getJWTAccessToken } from '@/common/lib/request/tokens/getJWTAccessToken';
import { noop } from '@/libs/utils/noop';
import { retryLoadsNow } from '@/page/lib/connection';
import { markMissing } from '@/page/lib/missingLoads';
import { persistLoad } from '@/page/lib/persistLoad';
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
/** For each load that was refused last, what ends the notice of it. */
const notices = new Map<Load, () => void>();
emptyOnSignOut(() => {
  for (const each of attempts.values()) each.abort();
  for (const endNotice of notices.values()) endNotice();
  attempts.clear();
  notices.clear();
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

/** Without these nobody knows what the day holds by now. */
const WORK_LOADS = new Set([loadSchedule, loadLoggedTime]);

/** The day is there, so a single refusal alarms nobody: the user is told of a second one in a row. */
const noteOutcome = (load: Load, isThere: boolean) => {
  const endNotice = notices.get(load);
  if (isThere) notices.delete(load);
  else if (WORK_LOADS.has(load)) notices.set(load, endNotice ? markMissing() : noop);
  endNotice?.();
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
      const isThere = token ? await dispatch(load()) : false;
      if (isSameSession()) noteOutcome(load, isThere);
      return isThere;
    };
    const turn = { isAsked: false, answer: takeTurn() };
    turns.set(load, turn);
    return turn.answer;
  };

/** Tries again what the service refuses, more and more rarely, until the load is wanted anew. */
const bring =
  (load: Load): TimerAppThunk<Promise<void>> =>
  (dispatch) => {
    attempts.get(load)?.abort();
    const own = new AbortController();
    attempts.set(load, own);
    return persistLoad(() => dispatch(loadInTurn(load)), own.signal);
  };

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
  if (isSameSession()) await dispatch(bring(loadSchedule));
};

/**
 * Brings back what was changed while no connection told of it, or the machine slept. Right after a
 * start, which has just loaded the company's lists, the week and the timers are enough.
 */
export const catchUp =
  (isRightAfterStart = false): TimerAppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!isRightAfterStart) retryLoadsNow();
    // A sign-in does without what it hears nothing of.
    const sinceStart = hasMetSilence() ? [loadTimers, loadUser] : [loadTimers];
    const others = isRightAfterStart ? sinceStart : [loadLock, loadUser, ...LIST_LOADS];
    const loads = [loadSchedule, loadLoggedTime, loadOneOffs, ...others];
    await Promise.all(loads.map((load) => dispatch(bring(load))));
  };
