import { ensureActiveTimerLoaded } from '@/common/actions/timer/loadTimers';
import { delay } from '@/common/lib/promise';
import { getJWTAccessToken } from '@/common/lib/request/tokens/getJWTAccessToken';
import { LATE, markWhileLate, retryLoad, retryMissing } from '../../lib/persistLoad';
import type { TimerAppThunk } from '../../state/timerAppState';
import {
  DAY_LOADS,
  LIST_LOADS,
  type Load,
  loadLock,
  loadTimers,
} from '../../store/liveUpdates/companyLoads';

/** Milliseconds for which the lists wait for the lock. */
const LOCK_WAIT = 3000;
/** Milliseconds for which running timers wait for the finished ones: the day opens soon after. */
const TIMERS_WAIT = 2000;

/** What runs is to be seen and stopped, though the list of all timers doesn't come. */
const loadRunningUnless =
  (allTimers: Promise<boolean>, leaving: AbortSignal): TimerAppThunk<Promise<void>> =>
  async (dispatch) => {
    const areThere = await Promise.race([allTimers, delay(TIMERS_WAIT)]);
    if (!areThere && !leaving.aborted) await dispatch(ensureActiveTimerLoaded());
  };

/**
 * Brings the company's lists into the store, as far as the service gives them; what it refuses is
 * tried again until nobody waits any more.
 */
export const loadCompany =
  (leaving = new AbortController().signal): TimerAppThunk<Promise<void>> =>
  async (dispatch) => {
    // The day opens then: what it lacks has to be known as missing, or it would show zeros.
    const late = delay(LATE);
    const load = async (each: Load) => {
      const ask = () => dispatch(each());
      const answer = ask();
      const isOfDay = DAY_LOADS.has(each);
      if (isOfDay) void markWhileLate(answer, leaving, late);
      if (each === loadTimers) void dispatch(loadRunningUnless(answer, leaving));
      if (!(await answer)) void (isOfDay ? retryMissing : retryLoad)(ask, leaving);
    };
    await dispatch(getJWTAccessToken());
    const lock = load(loadLock);
    await Promise.race([lock, delay(LOCK_WAIT)]);
    await Promise.all([lock, ...LIST_LOADS.map(load)]);
  };
