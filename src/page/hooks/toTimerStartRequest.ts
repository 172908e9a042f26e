import type { EntityByType } from '@/common/dunavo/types/entities';
import type { EntryTimer } from '@/common/dunavo/util/timerEntries';
import { includesId } from '@/common/lib/acl/ids';
import { selectDatesManager } from '@/common/selectors/currentUser/datesManager';
import { getFullTasksMap } from '@/common/selectors/tasks/tasks';
import type { ReduxState } from '@/common/state/reduxState';
import { getTodaysDate } from '@/libs/dates/getTodaysDate';
import { isEntityOnDate } from '@/libs/dates/repeatedDates';
import type { DateText } from '@/libs/types/dateText';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { isEntryGone } from '../unsaved/isSettled';

/** What a day card shows: an entry, or the reference of a task that can be logged. */
export type TimerEntity = EntityByType['loggedTime'];

/**
 * Whether the schedule has the task on the person's day, be it a day off: as soon as time is logged,
 * that is a work day, and has the task's card.
 */
const isPlannedOn = (state: ReduxState, { task_id, people_id }: TimerEntity, day: DateText) => {
  const task = getFullTasksMap(state)[task_id ?? ''];
  if (!task || !includesId(task.people_ids, people_id)) return false;
  return isEntityOnDate(selectDatesManager(state), task, day);
};

type Source = { isOfToday: boolean; existingTimer: EntryTimer | undefined };

export const toTimerStartRequest = (
  entity: TimerEntity,
  { isOfToday, existingTimer }: Source,
  state: ReduxState,
): TimerStartRequest => {
  const { people_id, task_id, task_meta_id, logged_time_id } = entity;
  const today = getTodaysDate();
  const isNewEntry =
    !isOfToday || (entity.isTaskReference && !existingTimer) || isEntryGone(state, logged_time_id);
  return {
    // Missing for a guest; the service refuses such a start.
    people_id: people_id as number,
    project_id: entity.project_id,
    notes: entity.notes,
    phase_id: entity.phase_id,
    // The task's card of today makes way for the new entry.
    reference_date: isOfToday || isPlannedOn(state, entity, today) ? today : null,
    date: today,
    task_name: entity.task_name,
    timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    ...(isNewEntry
      ? { task_id, task_meta_id }
      : { logged_time_id: existingTimer?.external_meta?.id ?? logged_time_id }),
  };
};
