import type { AllocationType } from '../constants/tasks';
import type { DateText } from './dateText';
import type { Flag } from './flag';
import type { NotesMeta } from './notesMeta';
import type { RepeatState } from './repeatState';
import type { TaskStatus } from './taskStatus';

export { AllocationType, TaskEditMode, TaskMode } from '../constants/tasks';

/** A record's place among each person's items of the day, by person. */
export type PriorityInfo = Record<number, number>;

type SharedTask = {
  project_id: number;
  task_meta_id?: number | null;
  start_date: DateText;
  end_date: DateText;
  /** Per day. */
  hours: number;
  status: TaskStatus;
  notes_meta?: NotesMeta;
  ext_calendar_event_name?: string | null;
  allocation_type?: AllocationType | null;
  action?: unknown;
  created?: string;
  created_by?: number;
  modified?: string;
  modified_by?: number | null;
};

export type Task = SharedTask & {
  /** A temporary id until the service has answered. */
  task_id: string;
  name: string;
  /** 0 for none. */
  phase_id: number;
  people_ids: number[];
  /** "HH:MM", or empty. */
  start_time: string;
  billable: Flag;
  priority_info: PriorityInfo;
  repeat_state: RepeatState;
  repeat_end_date: DateText | null;
  /** The first task of a chain of linked tasks, itself included. */
  root_task_id?: string | null;
  /** The task that this one follows. */
  parent_task_id?: string | null;
  /** Whether another task follows this one. */
  has_child?: Flag | boolean;
  /** 0 for a task that isn't synced with an outside calendar. */
  integration_status: number;
  ext_calendar_id?: string | null;
  ext_calendar_event_id?: string | null;
  ext_calendar_recur_id?: string | null;
  notes: string;
  data_type: 'full';
  /** The schedule engine's counter of repetitions. */
  instanceCount: number;
  /** The temporary id, on an unsaved task and on the record that confirms it. */
  createdTs?: string;
  /** The record that this one takes the place of. */
  replacesTempId?: string;
};

/** What the search knows of a task. */
export type TaskSearchRow = Pick<
  Task,
  'task_id' | 'name' | 'people_ids' | 'project_id' | 'phase_id' | 'billable' | 'status'
> & { data_type: 'search' };

export type StoredTask = Task | TaskSearchRow;

/** A task as the service sends it, older field names included. */
export type RawTask = SharedTask & {
  /** Live updates add "_" and a number to the id of a repetition. */
  task_id: string | number;
  name?: string | null;
  task_name?: string | null;
  phase_id?: number | string | null;
  people_ids?: number[];
  people_id?: number;
  start_time?: string | null;
  billable: Flag | boolean;
  priority?: number | null;
  priority_info?: PriorityInfo | null;
  repeat_state?: RepeatState | null;
  repeat_end?: DateText | null;
  repeat_end_date?: DateText | null;
  root_task_id?: string | number | null;
  parent_task_id?: string | number | null;
  integration_status?: number | null;
  ext_calendar_id?: string | number | null;
  ext_calendar_event_id?: string | number | null;
  ext_calendar_recur_id?: string | number | null;
  notes?: string | null;
  task_notes?: string | null;
};
