import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import type { RawTimeoff, StoredTimeoff } from '@/libs/types/timeoff';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type {
  ADD_TIMEOFF_TYPE_SUCCESS,
  CREATE_TIMEOFF,
  CREATE_TIMEOFF_FAILURE,
  CREATE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF,
  DELETE_TIMEOFF_FAILURE,
  DELETE_TIMEOFF_SUCCESS,
  DELETE_TIMEOFF_TYPE_SUCCESS,
  FETCH_TIMEOFFS,
  FETCH_TIMEOFFS_FAILURE,
  FETCH_TIMEOFFS_SUCCESS,
  INSERT_TIMEOFF,
  INSERT_TIMEOFF_FAILURE,
  INSERT_TIMEOFF_SUCCESS,
  REPLACE_TIMEOFF,
  REPLACE_TIMEOFF_FAILURE,
  REPLACE_TIMEOFF_SUCCESS,
  UPDATE_TIMEOFF,
  UPDATE_TIMEOFF_FAILURE,
  UPDATE_TIMEOFF_SUCCESS,
  UPDATE_TIMEOFF_TYPE_SUCCESS,
} from './actionTypes';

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
  type: typeof FETCH_TIMEOFFS_SUCCESS;
  /** Replaces stored records, too. */
  rebuild?: boolean;
  /** Forgets all other time off. */
  shouldRefresh?: boolean;
} & (
  | { items: RawTimeoff[]; skipFormatting?: false }
  | { items: Record<string, StoredTimeoff>; skipFormatting: true }
);

export type TimeoffCreatedAction = {
  type: typeof CREATE_TIMEOFF_SUCCESS;
  item: CreatedTimeoff;
  undoBatchId?: unknown;
  isLiveUpdate?: boolean;
};

export type TimeoffUpdateAction = {
  type: typeof UPDATE_TIMEOFF;
  item?: EditedTimeoff;
  previous?: StoredTimeoff;
  isLiveUpdate?: boolean;
};

export type TimeoffDeletedAction = {
  type: typeof DELETE_TIMEOFF_SUCCESS;
  item: Partial<Pick<RawTimeoff, 'timeoff_id'>>;
  isLiveUpdate?: boolean;
};

/** What a refused deletion resolves with. */
export type TimeoffDeleteFailedAction = {
  type: typeof DELETE_TIMEOFF_FAILURE;
  item: Pick<RawTimeoff, 'timeoff_id'>;
  error: unknown;
};

export type TimeoffScheduleChangeAction = {
  type: typeof INSERT_TIMEOFF_SUCCESS | typeof REPLACE_TIMEOFF_SUCCESS;
  response?: ScheduleChangeResponse;
  item?: Pick<EditedTimeoff, 'temporaryId'>;
  isLiveUpdate?: boolean;
};

export type TimeoffTypeSavedAction = {
  type: typeof ADD_TIMEOFF_TYPE_SUCCESS | typeof UPDATE_TIMEOFF_TYPE_SUCCESS;
  payload?: TimeoffType;
  id?: number;
  isLiveUpdate?: boolean;
};

export type TimeoffTypeDeletedAction = {
  type: typeof DELETE_TIMEOFF_TYPE_SUCCESS;
  id?: number | string;
  payload?: Partial<TimeoffType>;
  isLiveUpdate?: boolean;
};

/** What the store's time off reacts to. */
export type TimeoffsAction =
  | { type: typeof FETCH_TIMEOFFS }
  | TimeoffsLoadedAction
  | { type: typeof FETCH_TIMEOFFS_FAILURE; error: unknown }
  | { type: typeof CREATE_TIMEOFF | typeof CREATE_TIMEOFF_FAILURE; item: UnsavedTimeoff }
  | TimeoffCreatedAction
  | TimeoffUpdateAction
  | {
      type: typeof UPDATE_TIMEOFF_FAILURE;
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
      type: typeof UPDATE_TIMEOFF_SUCCESS;
      item: RawTimeoff;
      previous?: StoredTimeoff;
      undoBatchId?: unknown;
    }
  | { type: typeof DELETE_TIMEOFF; item: Pick<RawTimeoff, 'timeoff_id'> }
  | TimeoffDeleteFailedAction
  | { type: typeof INSERT_TIMEOFF | typeof REPLACE_TIMEOFF; timeoff: object }
  | { type: typeof INSERT_TIMEOFF_FAILURE | typeof REPLACE_TIMEOFF_FAILURE; error: unknown };
