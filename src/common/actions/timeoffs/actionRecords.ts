import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import type { RawTimeoff, StoredTimeoff } from '@/libs/types/timeoff';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type * as types from './actionTypes';

/** New places of other time off among the items of a day, by id. */
export type PriorityUpdate = { timeoffs?: Record<string, number> };

export type EditedTimeoff = RawTimeoff & {
  /** The id under which the schedule holds an unsaved time off. */
  temporaryId?: string;
  /** The hours per day, as some editors call them. */
  hours_pd?: number | string | null;
  priority_update?: PriorityUpdate | null;
};

/** The temporary id tells which unsaved time off this is, or which one it confirms. */
export type CreatedTimeoff = RawTimeoff & { createdTs?: string; previous?: StoredTimeoff };

export type TimeoffsLoadedAction = {
  type: typeof types.FETCH_TIMEOFFS_SUCCESS;
  /** Replaces stored records, too. */
  rebuild?: boolean;
  /** Forgets all other time off. */
  shouldRefresh?: boolean;
} & (
  | { items: RawTimeoff[]; skipFormatting?: false }
  | { items: Record<string, StoredTimeoff>; skipFormatting: true }
);

export type TimeoffCreatedAction = {
  type: typeof types.CREATE_TIMEOFF_SUCCESS;
  item: CreatedTimeoff;
  undoBatchId?: unknown;
  isLiveUpdate?: boolean;
};

export type TimeoffUpdateAction = {
  type: typeof types.UPDATE_TIMEOFF;
  item?: EditedTimeoff;
  previous?: StoredTimeoff;
  isLiveUpdate?: boolean;
};

export type TimeoffDeletedAction = {
  type: typeof types.DELETE_TIMEOFF_SUCCESS;
  item: Partial<Pick<RawTimeoff, 'timeoff_id'>>;
  isLiveUpdate?: boolean;
};

/** What a refused deletion resolves with. */
export type TimeoffDeleteFailedAction = {
  type: typeof types.DELETE_TIMEOFF_FAILURE;
  item: Pick<RawTimeoff, 'timeoff_id'>;
  error: unknown;
};

export type TimeoffScheduleChangeAction = {
  type: typeof types.INSERT_TIMEOFF_SUCCESS | typeof types.REPLACE_TIMEOFF_SUCCESS;
  response?: ScheduleChangeResponse;
  item?: Pick<EditedTimeoff, 'temporaryId'>;
  isLiveUpdate?: boolean;
};

export type TimeoffTypeSavedAction = {
  type: typeof types.ADD_TIMEOFF_TYPE_SUCCESS | typeof types.UPDATE_TIMEOFF_TYPE_SUCCESS;
  payload?: TimeoffType;
  id?: number;
  isLiveUpdate?: boolean;
};

export type TimeoffTypeDeletedAction = {
  type: typeof types.DELETE_TIMEOFF_TYPE_SUCCESS;
  id?: number | string;
  payload?: Partial<TimeoffType>;
  isLiveUpdate?: boolean;
};

/** What the store's time off reacts to. */
export type TimeoffsAction =
  | { type: typeof types.FETCH_TIMEOFFS }
  | TimeoffsLoadedAction
  | { type: typeof types.FETCH_TIMEOFFS_FAILURE; error: unknown }
  | {
      type: typeof types.CREATE_TIMEOFF | typeof types.CREATE_TIMEOFF_FAILURE;
      item: UnsavedTimeoff;
    }
  | TimeoffCreatedAction
  | TimeoffUpdateAction
  | {
      type: typeof types.UPDATE_TIMEOFF_FAILURE;
      error: unknown;
      item: EditedTimeoff;
      previous?: StoredTimeoff;
    }
  | TimeoffDeletedAction
  | TimeoffScheduleChangeAction
  | TimeoffTypeDeletedAction;

export type UnsavedTimeoff = RawTimeoff & { createdTs: string };

/** What tells of an operation's course and changes no stored time off. */
export type TimeoffProgressAction =
  | {
      type: typeof types.UPDATE_TIMEOFF_SUCCESS;
      item: RawTimeoff;
      previous?: StoredTimeoff;
      undoBatchId?: unknown;
    }
  | { type: typeof types.DELETE_TIMEOFF; item: Pick<RawTimeoff, 'timeoff_id'> }
  | TimeoffDeleteFailedAction
  | { type: typeof types.INSERT_TIMEOFF | typeof types.REPLACE_TIMEOFF; timeoff: object }
  | {
      type: typeof types.INSERT_TIMEOFF_FAILURE | typeof types.REPLACE_TIMEOFF_FAILURE;
      error: unknown;
    };
