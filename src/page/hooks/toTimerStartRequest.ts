import type { EntityByType } from '@/common/dunavo/types/entities';
import type { EntryTimer } from '@/common/dunavo/util/timerEntries';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';

/** What a day card shows: an entry, or the reference of a task that can be logged. */
export type TimerEntity = EntityByType['loggedTime'];

type Source = {
  isOfToday: boolean;
  /** The schedule has the task today, too: its card there makes way for the new entry. */
  isPlannedToday: boolean;
  existingTimer: EntryTimer | undefined;
};

export const toTimerStartRequest = (
  entity: TimerEntity,
  { isOfToday, isPlannedToday, existingTimer }: Source,
): TimerStartRequest => {
  const { people_id, task_id, task_meta_id, logged_time_id } = entity;
  const today = getTodaysDate();
  const isNewEntry = !isOfToday || (entity.isTaskReference && !existingTimer);
  return {
    // Missing for a guest; the service refuses such a start.
    people_id: people_id as number,
    project_id: entity.project_id,
    notes: entity.notes,
    phase_id: entity.phase_id,
    reference_date: isOfToday || isPlannedToday ? today : null,
    date: today,
    task_name: entity.task_name,
    timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    ...(isNewEntry
      ? { task_id, task_meta_id }
      : { logged_time_id: existingTimer?.external_meta?.id ?? logged_time_id }),
  };
};
