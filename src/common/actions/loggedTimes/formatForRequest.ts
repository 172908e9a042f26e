import type { LoggedTimeRequest } from '@/libs/types/loggedTime';

/** All that a request may say of an entry. */
export const REQUEST_PROPS = [
  'logged_time_id',
  'hours',
  'people_id',
  'project_id',
  'phase_id',
  'date',
  'reference_date',
  'task_name',
  'task_meta_id',
  'task_id',
  'priority',
  'notes',
] as const satisfies (keyof LoggedTimeRequest)[];

/** An entry to be saved; a suggestion or a new entry has no stored one's id. */
export type LoggedTimeToSave = Omit<LoggedTimeRequest, 'logged_time_id' | 'task_meta_id'> & {
  logged_time_id?: string | null;
  task_meta_id?: number | null;
};

/** Names the task by its task-name record or else by its text, never by both. */
export const formatForRequest = (loggedTime: LoggedTimeToSave): LoggedTimeRequest => {
  const { task_name, task_meta_id, ...fields }: LoggedTimeRequest = Object.fromEntries(
    REQUEST_PROPS.map((field) => [field, loggedTime[field]]).filter(
      ([, value]) => value !== undefined,
    ),
  );
  return task_meta_id ? { ...fields, task_meta_id } : { ...fields, task_name: task_name || '' };
};
