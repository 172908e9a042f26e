import type { LoggedTimeEntity, TaskReference } from '@/common/dunavo/types/entities';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';

const FIELDS = [
  'logged_time_id',
  'isTaskReference',
  'people_id',
  'project_id',
  'phase_id',
  'task_id',
  'task_meta_id',
  'task_name',
  'date',
  'reference_date',
] as const;

/** What names an entry or a planned task, and what it could be made anew from. */
export type WorkEntry = Pick<LoggedTimeEntity | TaskReference, (typeof FIELDS)[number]> &
  /** Those that a start gives to a new entry. */
  Pick<TimerStartRequest, 'notes'>;

/** Items of the schedule refer to each other, so that they can't be stored whole. */
export const toWorkEntry = (entry: WorkEntry): WorkEntry =>
  Object.fromEntries(FIELDS.map((field) => [field, entry[field]])) as WorkEntry;

/** What the request for a new timer is for. */
export const toRequestedEntry = (request: object): WorkEntry => {
  const { logged_time_id = '', notes, ...names } = request as WorkEntry;
  const entry = toWorkEntry({ ...names, logged_time_id, isTaskReference: !logged_time_id });
  return { ...entry, notes };
};
