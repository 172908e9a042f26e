import type { Flag } from '@/libs/types/flag';
import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import type { RawTask, StoredTask, Task } from '@/libs/types/task';
import type { RawTaskMeta, TaskMeta } from '@/libs/types/taskMeta';
import type { TaskRequest } from '@/libs/types/taskRequest';
import type * as types from './actionTypes';

type Id = number | string;

/** A task as the schedule and the forms hold it; a new one has no id yet. */
export type EditedTask = Partial<Omit<Task, 'hours' | 'billable' | 'data_type'>> &
  Pick<Task, 'project_id' | 'start_date' | 'end_date' | 'status'> &
  Pick<TaskRequest, 'actionMode'> & {
    /** Per day. */
    hours?: number | string | null;
    /** The hours per day, as some editors call them. */
    hours_pd?: number | string | null;
    /** Absent when the service is to infer it from the task's name, project and phase. */
    billable?: Flag | boolean | null;
    /** Of a caller that should have given `people_ids`. */
    people_id?: number;
    /** The id under which the schedule holds an unsaved task. */
    temporaryId?: string;
  };

export type SavedTask = EditedTask & Pick<Task, 'task_id'>;

/** The temporary id tells which unsaved task this confirms. */
export type CreatedTask = RawTask & { createdTs?: string };

/** One change of an edit on the schedule. */
export type TaskChange = {
  entity: SavedTask;
  /** The task before the edit. */
  originalEntity?: StoredTask;
  /** The group of changes that are undone together. */
  undoBatchId?: unknown;
};

/** The edit that would take back a change. */
export type TaskUndo = { entity?: StoredTask; originalEntity: SavedTask };

export type TasksLoadedAction = {
  type: typeof types.FETCH_TASKS_SUCCESS;
  /** Replaces stored tasks, too. */
  rebuild?: boolean;
  /** Forgets all other tasks. */
  shouldRefresh?: boolean;
  /** The first task of a chain that was loaded whole. */
  rootTaskId?: string;
} & (
  | { items: RawTask[]; skipFormatting?: false }
  | { items: Record<string, StoredTask>; skipFormatting: true }
);

export type TaskCreatedAction = {
  type: typeof types.CREATE_TASK_SUCCESS;
  item: CreatedTask;
  isLiveUpdate?: boolean;
};

export type TaskUpdateAction = { type: typeof types.UPDATE_TASK } & (
  | { item?: SavedTask; isLiveUpdate?: false }
  | { item?: RawTask; isLiveUpdate: true }
);

/** What the store takes from the answer to an edit. */
export type UpdateAnswer = Partial<
  Pick<
    RawTask,
    'task_id' | 'integration_status' | 'root_task_id' | 'parent_task_id' | 'task_meta_id'
  >
> & { billable?: Flag | boolean | null };

export type TaskUpdatedAction = {
  type: typeof types.UPDATE_TASK_SUCCESS;
  /** The service's answer. */
  item: UpdateAnswer | undefined;
  /** The task before the edit. */
  previous: StoredTask | undefined;
};

export type TaskUpdateFailedAction = {
  type: typeof types.UPDATE_TASK_FAILURE;
  error: unknown;
  item: Pick<Task, 'task_id'>;
  previous: StoredTask | undefined;
};

export type SplitTaskAction = {
  type: typeof types.SPLIT_TASK;
  updatedTaskId: string;
  /** Absent when nothing is left of the task. */
  updatedTask?: RawTask;
  newTask?: CreatedTask;
  /** Linked tasks that follow another part now. */
  otherAffectedTasks?: RawTask[];
  previous?: StoredTask;
  undoBatchId?: unknown;
};

/** What would bring a deleted task back. */
export type DeletedTaskUndo = { task: object; linkedTasks?: StoredTask[] };

export type TaskDeletedAction = {
  type: typeof types.DELETE_TASK_SUCCESS | typeof types.SPLIT_TASK_DELETE_SUCCESS;
  item: { task_id: Id };
  undoPayload?: DeletedTaskUndo;
  isLiveUpdate?: boolean;
};

/** What a refused deletion resolves with. */
export type TaskDeleteFailedAction = {
  type: typeof types.DELETE_TASK_FAILURE;
  item: { task_id: Id };
  error: unknown;
};

export type TaskScheduleChangeAction = {
  type: typeof types.INSERT_TASK_SUCCESS | typeof types.REPLACE_TASK_SUCCESS;
  response?: ScheduleChangeResponse;
  /** What was inserted; also a time off that replaced tasks. */
  item?: { temporaryId?: string; people_ids?: number[] };
  isLiveUpdate?: boolean;
};

export type CalendarDeletion = {
  extCalendarId: Id;
  extRecurIds?: Id[];
  extEventIds?: Id[];
};

export type TaskMetaDeletedAction = {
  type: typeof types.DELETE_TASK_META_SUCCESS;
  ids: readonly Id[];
  isLiveUpdate?: boolean;
};

/** Changes of task names; tasks and logged time carry a copy of theirs. */
export type TaskMetaChangeAction =
  | {
      type: typeof types.CREATE_TASK_META_SUCCESS | typeof types.UPDATE_TASK_META_SUCCESS;
      item: TaskMeta | RawTaskMeta;
      ids?: Id[];
      isLiveUpdate?: boolean;
    }
  | TaskMetaDeletedAction
  | {
      type: typeof types.MERGE_TASK_META_SUCCESS;
      /** The name that remains. */
      item?: TaskMeta | RawTaskMeta;
      /** The names that were merged into it. */
      ids?: Id[] | Record<string, Id>;
      isLiveUpdate?: boolean;
    };

export type TasksAction =
  | { type: typeof types.FETCH_TASKS }
  | TasksLoadedAction
  | { type: typeof types.FETCH_TASKS_FAILURE; error: unknown }
  | { type: typeof types.CREATE_TASK; item: EditedTask & { task_id: string; createdTs: string } }
  | TaskCreatedAction
  | { type: typeof types.CREATE_TASK_FAILURE; item: { createdTs: string } }
  | TaskUpdateAction
  | { type: typeof types.UPDATE_TASK_BATCH; tasks: RawTask[] }
  | TaskUpdatedAction
  | TaskUpdateFailedAction
  | { type: typeof types.SPLIT_TASK_START; taskId: string; changes?: readonly TaskChange[] }
  | { type: typeof types.SPLIT_TASK_FAILURE; taskId: string; error: unknown }
  | SplitTaskAction
  | { type: typeof types.DELETE_TASK; item: { task_id: Id } }
  | TaskDeletedAction
  | TaskDeleteFailedAction
  | { type: typeof types.INSERT_TASK | typeof types.REPLACE_TASK; task: EditedTask }
  | TaskScheduleChangeAction
  | { type: typeof types.INSERT_TASK_FAILURE | typeof types.REPLACE_TASK_FAILURE; error: unknown }
  | {
      type: typeof types.LINKED_TASKS_UPDATE_SUCCESS | typeof types.BATCH_UPSERT_TASK_SUCCESS;
      item?: { tasks?: RawTask[] };
      response?: unknown;
      undoPayload?: TaskUndo[];
      isLiveUpdate?: boolean;
    }
  | {
      type: typeof types.BATCH_DELETE_TASK_SUCCESS;
      item: { delete: CalendarDeletion };
      response?: unknown;
      isLiveUpdate?: boolean;
    }
  | TaskMetaChangeAction;
