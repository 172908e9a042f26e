import type { RawLoggedTime } from '@/libs/types/loggedTime';

const FIELDS = [
  'logged_time_id',
  'hours',
  'date',
  'people_id',
  'project_id',
  'phase_id',
  'task_id',
  'task_meta_id',
  'task_name',
  'priority',
  'notes',
] as const satisfies (keyof RawLoggedTime)[];

const toText = (value: string | number | null | undefined) =>
  String(Number(value) ? Number(value) : value || '');

/** Whether two copies tell the same; live updates write some numbers as text and 0 as null. */
export const isSameEntry = (entry: Partial<RawLoggedTime>, other: RawLoggedTime): boolean =>
  FIELDS.every((field) => toText(entry[field]) === toText(other[field]));
