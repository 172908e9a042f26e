import type { RawTask } from './task';
import type { RawTimeoff } from './timeoff';

/** What an insert, a replace or a split changed, by kind. */
export type ScheduleChangeResponse = {
  task?: RawTask[];
  timeoff?: RawTimeoff[];
  delete?: {
    task?: { task_id: string | number }[];
    timeoff?: { timeoff_id: string | number; people_id?: number }[];
    logged_time?: { logged_time_id: string }[];
  };
  /** Only on pushed changes. */
  request_reload?: boolean;
};
