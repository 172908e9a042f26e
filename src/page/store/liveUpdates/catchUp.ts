import { logFailure } from '@/common/lib/logFailure';
import { delay } from '@/common/lib/promise';
import { emptyOnSignOut } from '@/common/lib/request/sessionCaches';
import { persistLoad } from '@/page/lib/persistLoad';
import type { TimerAppThunk } from '@/page/state/timerAppState';
import { catchUpSchedule } from './catchUpSchedule';
import { LIST_LOADS, type Load, loadLock, loadTimers, loadUser, waitWhile } from './companyLoads';
import { loadLoggedTime, loadOneOffs } from './weekLoads';

let latest = new AbortController();
emptyOnSignOut(() => latest.abort());

const createScheduleLoad = (isDue: () => boolean): Load => {
  let isRetry = false;
  return () => async (dispatch, getState) => {
    await waitWhile(() => getState().tasks.isLoading || getState().timeoffs.isLoading);
    try {
      await dispatch(catchUpSchedule(isDue, isRetry));
      return true;
    } catch (error) {
      isRetry = true;
      logFailure('Failed to load the schedule again', error);
      return false;
    }
  };
};

/**
 * Brings back what was changed while no connection told of it, or the machine slept. Tries again
 * what the service refuses, more and more rarely, until the next catching up. Right after a start
 * the company's lists can wait, which have only just been loaded.
 */
export const catchUp =
  (listsDelay = 0): TimerAppThunk<Promise<void>> =>
  async (dispatch) => {
    latest.abort();
    latest = new AbortController();
    const { signal } = latest;
    const persist = (loads: readonly Load[]) =>
      Promise.all(loads.map((load) => persistLoad(() => dispatch(load()), signal)));

    const loadSchedule = createScheduleLoad(() => !signal.aborted);
    const week = persist([loadSchedule, loadLoggedTime, loadOneOffs, loadTimers]);
    if (listsDelay > 0) await delay(listsDelay);
    if (!signal.aborted) await persist([loadLock, loadUser, ...LIST_LOADS]);
    await week;
  };
