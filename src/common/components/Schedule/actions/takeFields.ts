import type { LoggedTimeChange } from '../types/LoggedTimeChange';

/**
 * What a save tells of an entry, but for its notes. To be taken before anything is waited for: the
 * schedule changes its records in place.
 */
export const takeFields = (entity: LoggedTimeChange['entity']) => ({
  reference_date: entity.reference_date,
  people_id: entity.people_id,
  project_id: entity.project_id,
  phase_id: entity.phase_id,
  billable: entity.billable,
  priority: entity.priority,
  date: entity.date,
  hours: Number(entity.hours),
  ...(entity.task_id && { task_id: entity.task_id }),
  task_name: entity.task_name,
  task_meta_id: entity.task_meta_id,
});
