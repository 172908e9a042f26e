import type { DataType } from '../../../types/entities';

/** The field that holds a record's id. A selection has none. */
export const ID_PROPS = {
  task: 'task_id',
  timeoff: 'timeoff_id',
  oneOff: 'oneoff_id',
  holiday: 'holiday_id',
  milestone: 'milestone_id',
  phase: 'phase_id',
  status: 'status_id',
  loggedTime: 'logged_time_id',
  timeRange: 'time_range_id',
} as const satisfies Partial<Record<DataType, string>>;
