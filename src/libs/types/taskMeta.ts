import type { Flag } from './flag';

/** A task name of a project, which its tasks and logged time share. */
export type TaskMeta = {
  task_meta_id: number;
  /** May be empty. */
  task_name: string;
  project_id: number;
  /** 0 or null for a name of the project itself. */
  phase_id: number | null;
  billable: Flag;
  budget: number | null;
  count_logged_time: number;
  count_tasks: number;
  /** Both non-zero for a name that an outside integration made. */
  min_integration_status?: number | null;
  max_integration_status?: number | null;
};

/** A task name as the service sends it. */
export type RawTaskMeta = Omit<TaskMeta, 'budget'> & {
  budget?: number | string | null;
};
