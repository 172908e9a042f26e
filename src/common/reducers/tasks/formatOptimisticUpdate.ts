/*
 * Builds a full store record from a locally edited task, so that the edit can be shown before the
 * service answers. Most fields are copied by name, while hours, billable and people_ids are
 * converted on the way to formatTask.
 */
import type { Task } from '@/libs/types/task';
import type { SavedTask } from '../../actions/tasks/actionRecords';
import { formatTask } from '../../lib/formatters';
import { getHours } from '../../lib/scheduled/getHours';

/**
 * Fields that are copied unchanged. The literal names type the picked record below, and the
 * compiler rejects a name that SavedTask doesn't have.
 */
const KEPT_FIELDS = [
  'action',
  'allocation_type',
  'created',
  'created_by',
  'ext_calendar_event_id',
  'ext_calendar_event_name',
  'ext_calendar_id',
  'ext_calendar_recur_id',
  'integration_status',
  'modified',
  'modified_by',
  'name',
  'notes',
  'notes_meta',
  'parent_task_id',
  'people_id',
  'phase_id',
  'priority_info',
  'repeat_end_date',
  'repeat_state',
  'root_task_id',
  'start_time',
  'task_meta_id',
] as const satisfies readonly (keyof SavedTask)[];

/** The store's form of a local edit until the service's record arrives. */
export const formatTaskFieldsFromOptimisticUpdate = (edited: SavedTask): Task => {
  const { task_id, project_id, start_date, end_date, status, people_ids, billable } = edited;
  const kept = Object.fromEntries(KEPT_FIELDS.map((field) => [field, edited[field]]));
  return formatTask({
    ...(kept as Pick<SavedTask, (typeof KEPT_FIELDS)[number]>),
    task_id,
    project_id,
    start_date,
    end_date,
    status,
    people_ids: people_ids && [...people_ids],
    hours: getHours(edited),
    billable: billable ? 1 : 0,
  });
};
