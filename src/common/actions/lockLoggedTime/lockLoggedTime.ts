import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';
import { getField } from '@/libs/utils/records';
import { api3 } from '../../api3/api3';
import { trackEvent } from '../../lib/analytics';
import { loadUnchanged } from '../../lib/answers/createSliceLoader';
import { hasLocked } from '../../lib/time/hasLocked';
import type { AppThunk } from '../../state/appThunk';
import type { LockLoggedTimeAction } from './actionRecords';
import {
  FETCH_LOCK_LOGGED_TIME_CONFIG,
  FETCH_LOCK_LOGGED_TIME_CONFIG_FAILURE,
  FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
  LOCK_LOGGED_TIME_PERIOD_PASSED,
  UPSERT_LOCK_LOGGED_TIME_CONFIG,
  UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE,
  UPSERT_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
} from './actionTypes';
import { readLock } from './readLock';

/** Never rejects. An answer that tells of an error instead of a lock leaves the known one alone. */
export const fetchLockLoggedTimeConfig =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    dispatch<LockLoggedTimeAction>({ type: FETCH_LOCK_LOGGED_TIME_CONFIG });
    try {
      const config = await loadUnchanged(
        api3.fetchLockLoggedTimeConfig,
        () => getState().lockLoggedTime,
      );
      if (getField(config, 'error')) return;
      dispatch<LockLoggedTimeAction>({
        type: FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
        payload: { config: readLock(config), time: Date.now() },
      });
    } catch (error) {
      dispatch<LockLoggedTimeAction>({ type: FETCH_LOCK_LOGGED_TIME_CONFIG_FAILURE, error });
    }
  };

/** Never rejects. */
export const upsertLockLoggedTimeConfig =
  (
    active: LoggedTimeLock['active'],
    interval: number,
    frequency: string,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch<LockLoggedTimeAction>({ type: UPSERT_LOCK_LOGGED_TIME_CONFIG });
    try {
      const config = await api3.upsertLockLoggedTimeConfig(active, interval, frequency);
      dispatch<LockLoggedTimeAction>({
        type: UPSERT_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
        payload: { config: readLock(config), time: Date.now() },
      });
    } catch (error) {
      dispatch<LockLoggedTimeAction>({ type: UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE, error });
      return;
    }
    if (active) {
      trackEvent('Lock Logged dates', { lockInterval: interval, lockFreq: frequency });
    }
  };

/** Lets the lock's days follow the clock; to be called often, as it does nothing in between. */
export const followLock = (): AppThunk => (dispatch, getState) => {
  const { config, time = 0 } = getState().lockLoggedTime;
  const now = Date.now();
  if (config?.calendar.some((period) => hasLocked(period, time) !== hasLocked(period, now))) {
    dispatch<LockLoggedTimeAction>({ type: LOCK_LOGGED_TIME_PERIOD_PASSED, time: now });
  }
};
