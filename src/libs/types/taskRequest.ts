import type { Task } from './task';

/** What a save of a task sends; either `task_meta_id` or `name` says what the task is. */
export type TaskRequest = Pick<
  Task,
  'project_id' | 'start_date' | 'end_date' | 'hours' | 'status' | 'priority_info' | 'repeat_state'
> &
  Partial<
    Pick<
      Task,
      | 'task_id'
      | 'phase_id'
      | 'people_ids'
      | 'root_task_id'
      | 'parent_task_id'
      | 'allocation_type'
      | 'integration_status'
      | 'billable'
      | 'task_meta_id'
      | 'name'
      | 'notes'
      | 'notes_meta'
      | 'repeat_end_date'
    >
  > & {
    start_time: string | null;
    /** The service then leaves the project's dates and budget use alone. */
    actionMode?: 'split';
  };
