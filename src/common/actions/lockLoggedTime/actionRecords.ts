import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';
import type {
  FETCH_LOCK_LOGGED_TIME_CONFIG,
  FETCH_LOCK_LOGGED_TIME_CONFIG_FAILURE,
  FETCH_LOCK_LOGGED_TIME_CONFIG_NOT_FOUND,
  FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
  LOCK_LOGGED_TIME_PERIOD_PASSED,
  UPSERT_LOCK_LOGGED_TIME_CONFIG,
  UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE,
  UPSERT_LOCK_LOGGED_TIME_CONFIG_SUCCESS,
} from './actionTypes';

export type LockLoggedTimeAction =
  | { type: typeof FETCH_LOCK_LOGGED_TIME_CONFIG | typeof UPSERT_LOCK_LOGGED_TIME_CONFIG }
  | { type: typeof LOCK_LOGGED_TIME_PERIOD_PASSED; time: number }
  | {
      type:
        | typeof FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS
        | typeof UPSERT_LOCK_LOGGED_TIME_CONFIG_SUCCESS;
      payload: {
        config: LoggedTimeLock;
        /** Epoch milliseconds. */
        time?: number;
      };
    }
  | {
      type:
        | typeof FETCH_LOCK_LOGGED_TIME_CONFIG_FAILURE
        | typeof FETCH_LOCK_LOGGED_TIME_CONFIG_NOT_FOUND
        | typeof UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE;
      error: unknown;
    };
