import type { LoggedHours, LoggedTime, RawLoggedTime } from '@/libs/types/loggedTime';
import type * as types from './actionTypes';

/** An entry that a write brought, with what the schedule is to know of it. */
export type SavedLoggedTime = RawLoggedTime &
  Partial<Pick<LoggedTime, 'replacesTempId' | '_animateEntrance'>>;

type Saved = {
  loggedTime: SavedLoggedTime | SavedLoggedTime[];
  /** Epoch milliseconds; absent for timers and live updates. */
  createdAt?: number;
};

export type LoggedTimeCreatedAction = Saved & {
  type: typeof types.LOGGED_TIME_CREATED;
  isLiveUpdate?: boolean;
};

export type LoggedTimeUpdatedAction = Saved & {
  type: typeof types.LOGGED_TIME_UPDATED;
  /** The entry before the change. */
  previous?: object | null;
};

export type LoggedTimeDeletedAction = {
  type: typeof types.LOGGED_TIME_DELETED;
  /** Absent when a live update tells of several. */
  id?: string;
  task_id?: string | number | null;
  loggedTime: object;
  createdAt?: number;
  isLiveUpdate?: boolean;
};

export type LoggedTimeBulkCreatedAction = {
  type: typeof types.LOGGED_TIME_BULK_CREATED;
  loggedTime: SavedLoggedTime[];
  createdAt: number;
};

export type LoggedTimeBulkCreatedUndoAction = {
  type: typeof types.LOGGED_TIME_BULK_CREATED_UNDO;
  ids?: string[];
};

export type LoggedTimeLoadFinishAction = {
  type: typeof types.LOGGED_TIME_LOAD_FINISH;
  loggedTimes: readonly RawLoggedTime[];
  /** Entries that the service no longer has. */
  deletedIds?: readonly string[];
  /** What was loaded, to be noted as such. */
  fetchKey?: string;
  rebuild?: boolean;
  /** Forgets all other entries. */
  shouldRefresh?: boolean;
};

export type LoggedTimeAction =
  | { type: typeof types.LOGGED_TIME_LOAD_START }
  | { type: typeof types.LOGGED_TIME_LOAD_FAILED }
  | LoggedTimeLoadFinishAction
  | { type: typeof types.LOGGED_TIME_HOURS_LOAD_START; fetchKey: string }
  | {
      type: typeof types.LOGGED_TIME_HOURS_LOAD_FINISH;
      fetchKey: string;
      loggedHours: LoggedHours[];
    }
  | { type: typeof types.LOGGED_TIME_HOURS_LOAD_FAIL; fetchKey: string }
  | LoggedTimeCreatedAction
  | LoggedTimeUpdatedAction
  | LoggedTimeDeletedAction
  | LoggedTimeBulkCreatedAction
  | LoggedTimeBulkCreatedUndoAction;
