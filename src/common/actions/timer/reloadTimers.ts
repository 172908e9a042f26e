import type { Timer } from '@/libs/types/timer';
import { api3 } from '../../api3/api3';
import { getNextTime } from '../../lib/answers/awaitAnswer';
import { readPatiently } from '../../lib/answers/readPatiently';
import { logFailure } from '../../lib/logFailure';
import { timerChanges } from '../../reducers/timer';
import { getOwnRunningTimers } from '../../selectors/timer';
import type { AppThunk } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';
import type { TimerAction } from './actionRecords';
import { TIMER_FETCH_BEGIN, TIMER_FETCH_ERROR, TIMER_FETCH_SUCCESS } from './actionTypes';
import { noteRunning } from './seenRunning';

type Load = () => Promise<Timer[]>;

export const loadRunning: Load = () => readPatiently(() => api3.getActiveTimers());

const loadAll: Load = async () => {
  const running = await loadRunning();
  return [...running, ...(await readPatiently(() => api3.getInactiveTimers()))];
};

/** Timers as the service has them; those that change meanwhile as the store has them. */
export const requestTimers = async (load: Load, getState: () => ReduxState): Promise<Timer[]> => {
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

/** When the timers were asked for that the store holds. */
let newestLoad = 0;

/**
 * Replaces all timers by the service's, even while another load is under way, and resolves with
 * whether it could: the load state may be the other one's. Never rejects.
 */
export const reloadTimers = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  dispatch<TimerAction>({ type: TIMER_FETCH_BEGIN });
  const askedAt = getNextTime();
  try {
    const timers = await requestTimers(loadAll, getState);
    if (askedAt < newestLoad) return true;
    newestLoad = askedAt;
    dispatch<TimerAction>({ type: TIMER_FETCH_SUCCESS, shouldRefresh: true, timers });
    noteRunning(getOwnRunningTimers(getState()));
    return true;
  } catch (error) {
    logFailure('There an error while fetching active and inactive timers', error);
    dispatch<TimerAction>({ type: TIMER_FETCH_ERROR });
    return false;
  }
};
