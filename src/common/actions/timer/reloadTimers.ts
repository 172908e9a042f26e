import type { Timer } from '@/libs/types/timer';
import { api3 } from '../../api3/api3';
import { readPatiently } from '../../lib/answers/readPatiently';
import { logFailure } from '../../lib/logFailure';
import { timerChanges } from '../../reducers/timer';
import { getOwnRunningTimers } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import type { TimerAction } from './actionRecords';
import { TIMER_FETCH_BEGIN, TIMER_FETCH_ERROR, TIMER_FETCH_SUCCESS } from './actionTypes';
import { noteRunning } from './seenRunning';

type Load = () => Promise<Timer[]>;

export const loadRunning = (timeout?: number): Promise<Timer[]> =>
  readPatiently(() => api3.getActiveTimers(undefined, timeout));

const loadAll = async (timeout?: number): Promise<Timer[]> => {
  const running = await loadRunning(timeout);
  return [...running, ...(await readPatiently(() => api3.getInactiveTimers()))];
};

type TimersLoadedAction = Extract<TimerAction, { type: typeof TIMER_FETCH_SUCCESS }>;

/** Brings timers to the store as the service has them; those that change meanwhile stay. */
export const storeTimers =
  (load: Load, action: Omit<TimersLoadedAction, 'type' | 'timers'>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { getBrought, getLoaded } = timerChanges.watch(getState);
    const loaded = await load();
    // When a day ends the page stops timers by itself; what became of them, only the service knows.
    if (getBrought().some((change) => 'active' in change && change.long_running)) {
      return dispatch(storeTimers(load, action));
    }
    const timers = getLoaded(loaded, () => action.shouldRefresh);
    dispatch<TimerAction>({ type: TIMER_FETCH_SUCCESS, timers, ...action });
  };

/**
 * Replaces all timers by the service's, even while another load is under way, and resolves with
 * whether it could: the load state may be the other one's. `timeout` is for each attempt to hear what
 * runs. Never rejects.
 */
export const reloadTimers =
  (timeout?: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch<TimerAction>({ type: TIMER_FETCH_BEGIN });
    try {
      await dispatch(storeTimers(() => loadAll(timeout), { shouldRefresh: true }));
      noteRunning(getOwnRunningTimers(getState()));
      return true;
    } catch (error) {
      logFailure('There an error while fetching active and inactive timers', error);
      dispatch<TimerAction>({ type: TIMER_FETCH_ERROR });
      return false;
    }
  };
