import { logFailure } from '@/common/lib/logFailure';
import { emptyOnSignOut } from '@/common/lib/request/sessionCaches';
import { retryLoadsNow } from '@/page/lib/connection';
import { persistLoad, retryOutdated } from '@/page/lib/persistLoad';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { catchUpSchedule } from './catchUpSchedule';
import { LIST_LOADS, type Load, loadLock, loadTimers, loadUser, waitWhile } from './companyLoads';
import { loadLoggedTime, loadOneOffs } from './weekLoads';

let latest = new AbortController();
/** What each load asked last: over a poor connection, one catching up follows the other. */
const underWay = new Map<Load, Promise<boolean>>();
emptyOnSignOut(() => {
  latest.abort();
  underWay.clear();
});

let isRetry = false;
const loadSchedule: Load = () => async (dispatch, getState) => {
  const { signal } = latest;
  await waitWhile(() => getState().tasks.isLoading || getState().timeoffs.isLoading);
  try {
    await dispatch(catchUpSchedule(() => !signal.aborted, isRetry));
    isRetry = false;
    return true;
  } catch (error) {
    isRetry = true;
    logFailure('Failed to load the schedule again', error);
    return false;
  }
};

/** Asks once the former answer is there, and only for the latest catching up, so that none pile up. */
const loadInTurn =
  (load: Load, signal: AbortSignal): ReturnType<Load> =>
  async (dispatch) => {
    await Promise.allSettled([underWay.get(load)]);
    if (signal.aborted) return true;
    const answer = dispatch(load());
    underWay.set(load, answer);
    return answer;
  };

/**
 * Brings back what was changed while no connection told of it, or the machine slept. Tries again
 * what the service refuses, more and more rarely, until the next catching up. Right after a start,
 * which has just loaded the company's lists, the week and the timers are enough.
 */
export const catchUp =
  (isRightAfterStart = false): TimerAppThunk<Promise<void>> =>
  async (dispatch) => {
    latest.abort();
    if (!isRightAfterStart) retryLoadsNow();
    latest = new AbortController();
    const { signal } = latest;
    const others = isRightAfterStart ? [loadTimers] : [loadLock, loadUser, ...LIST_LOADS];
    const persist = (loads: Load[], retry?: typeof retryOutdated) =>
      loads.map((load) => persistLoad(() => dispatch(loadInTurn(load, signal)), signal, retry));
    await Promise.all([
      // Without these nobody knows what the day holds by now: the user is told.
      ...persist([loadSchedule, loadLoggedTime], retryOutdated),
      ...persist([loadOneOffs, ...others]),
    ]);
  };
