/*
 * Holds the settings for locking logged time, the time that goes with them, and the progress of
 * fetching and saving. A fetch and a save each end in success, which stores config and time and
 * clears the error, or in failure, which stores the error and keeps the config.
 */
import { deepEqual } from 'fast-equals';
import type { LockLoggedTimeAction } from '../actions/lockLoggedTime/actionRecords';
import {
  FETCH_LOCK_LOGGED_TIME_CONFIG_FAILURE,
  FETCH_LOCK_LOGGED_TIME_CONFIG_NOT_FOUND,
  FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
  LOCK_LOGGED_TIME_PERIOD_PASSED,
  UPSERT_LOCK_LOGGED_TIME_CONFIG,
  UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE,
  UPSERT_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
} from '../actions/lockLoggedTime/actionTypes';
import type { LockLoggedTimeState } from '../state/lockLoggedTime';

const DEFAULT_STATE: LockLoggedTimeState = {
  loaded: false,
  isUpdating: false,
  updateComplete: false,
};

const lockLoggedTimeConfig = (
  state: LockLoggedTimeState = DEFAULT_STATE,
  action: LockLoggedTimeAction,
): LockLoggedTimeState => {
  switch (action.type) {
    case FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS:
      // An equal config keeps its old reference, so a repeated fetch does not look like a change
      // of settings. The time is taken from each answer.
      return {
        ...state,
        loaded: true,
        config: deepEqual(state.config, action.payload.config)
          ? state.config
          : action.payload.config,
        time: action.payload.time,
        error: undefined,
      };
    case FETCH_LOCK_LOGGED_TIME_CONFIG_FAILURE:
    case FETCH_LOCK_LOGGED_TIME_CONFIG_NOT_FOUND:
      // loaded is left as it was, so a failed refetch does not undo an earlier success.
      return { ...state, error: action.error };
    case LOCK_LOGGED_TIME_PERIOD_PASSED:
      // A passed period moves only the time; the config still applies.
      return { ...state, time: action.time };
    case UPSERT_LOCK_LOGGED_TIME_CONFIG:
      return { ...state, isUpdating: true };
    case UPSERT_LOCK_LOGGED_TIME_CONFIG_SUCCESS:
      // The config comes from the answer, not from what was sent.
      return {
        ...state,
        isUpdating: false,
        updateComplete: true,
        config: action.payload.config,
        time: action.payload.time,
        error: undefined,
      };
    case UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE:
      return { ...state, isUpdating: false, error: action.error };
    default:
      return state;
  }
};

export default lockLoggedTimeConfig;
