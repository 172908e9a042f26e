import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer, TimerMeta } from '@/libs/types/timer';

type Entry = Partial<RawLoggedTime>;

/** A stored entry, or the reference of a task that can be logged. */
export type TimedEntity = Pick<
  Entry,
  'logged_time_id' | 'people_id' | 'task_id' | 'task_meta_id' | 'date'
> & {
  isTaskReference?: boolean;
};

/** A timer, joined with the entry that it books to where that is loaded. */
export type EntryTimer = Omit<Timer, 'external_meta'> & {
  external_meta?: TimerMeta & { loggedTime?: Entry };
};

/**
 * Whether the timer tracks the entity, on whatever day. Timers of entries without a task belong to
 * a reference by the field that the caller names.
 */
export const isTimerOfEntity = (
  { external_meta, deleted }: EntryTimer,
  entity: TimedEntity,
  fallback: 'logged_time_id' | 'task_meta_id',
): boolean => {
  const entry = external_meta?.loggedTime;
  if (!entry || deleted) return false;
  if (!entity.isTaskReference) return external_meta.id === entity.logged_time_id;
  // As texts: those of entries are no numbers.
  const isSame = (field: keyof TimedEntity & keyof Entry) =>
    String(entry[field]) === String(entity[field]);
  // Colleagues may have the same task.
  if (entry.people_id && entity.people_id && !isSame('people_id')) return false;
  const field = entry.task_id ? 'task_id' : fallback;
  return Boolean(entry[field]) && isSame(field);
};
