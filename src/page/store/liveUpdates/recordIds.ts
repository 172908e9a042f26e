import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getField } from '@/libs/utils/records';

/** Under which field the records of a kind are stored. */
export const ID_FIELDS = {
  client: 'client_id',
  department: 'department_id',
  holidays: 'holiday_id',
  logged_time: 'logged_time_id',
  milestones: 'milestone_id',
  oneoff_days: 'oneoff_id',
  people: 'people_id',
  phase: 'phase_id',
  project: 'project_id',
  status_type_co: 'status_type_id',
  task: 'task_id',
  timeoff: 'timeoff_id',
  timeoff_type: 'timeoff_type_id',
} as const;

/** Whether a slice can tell which record has changed; of some kinds there is only one. */
export const saysWhichRecord = ({
  item_type,
  after_data,
  before_data,
}: ActivityRecord): boolean => {
  const idField = getField(ID_FIELDS, item_type);
  return !idField || [after_data, before_data].some((side) => getField(side, String(idField)));
};
