import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';
import { api3 } from '../../api3/api3';
import { trackEvent } from '../../lib/analytics';
import type { AppThunk } from '../../state/appThunk';
import type { LockLoggedTimeAction } from './actionRecords';
import {
  FETCH_LOCK_LOGGED_TIME_CONFIG,
  FETCH_LOCK_LOGGED_TIME_CONFIG_FAILURE,
  FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
  UPSERT_LOCK_LOGGED_TIME_CONFIG,
  UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE,
  UPSERT_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
} from './actionTypes';

/** Never rejects. An answer that tells of an error instead of a lock leaves the known one alone. */
export const fetchLockLoggedTimeConfig = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch<LockLoggedTimeAction>({ type: FETCH_LOCK_LOGGED_TIME_CONFIG });
  try {
    const config = await api3.fetchLockLoggedTimeConfig();
    if ('error' in config && config.error) return;
    dispatch<LockLoggedTimeAction>({
      type: FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
      payload: { config: config as LoggedTimeLock },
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
        payload: { config },
      });
    } catch (error) {
      dispatch<LockLoggedTimeAction>({ type: UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE, error });
      return;
    }
    if (active) {
      trackEvent('Lock Logged dates', { lockInterval: interval, lockFreq: frequency });
    }
  };
