import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';
import type * as types from './actionTypes';

export type LockLoggedTimeAction =
  | {
      type:
        | typeof types.FETCH_LOCK_LOGGED_TIME_CONFIG
        | typeof types.UPSERT_LOCK_LOGGED_TIME_CONFIG;
    }
  | { type: typeof types.LOCK_LOGGED_TIME_PERIOD_PASSED; time: number }
  | {
      type:
        | typeof types.FETCH_LOCK_LOGGED_TIME_CONFIG_SUCCESS
        | typeof types.UPSERT_LOCK_LOGGED_TIME_CONFIG_SUCCESS;
      payload: {
        config: LoggedTimeLock;
        /** Epoch milliseconds. */
        time?: number;
      };
    }
  | {
      type:
        | typeof types.FETCH_LOCK_LOGGED_TIME_CONFIG_FAILURE
        | typeof types.FETCH_LOCK_LOGGED_TIME_CONFIG_NOT_FOUND
        | typeof types.UPSERT_LOCK_LOGGED_TIME_CONFIG_FAILURE;
      error: unknown;
    };
