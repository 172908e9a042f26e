/*
 * Applies what the service reports after a change on the schedule, and the deletion of tasks that
 * came from an external calendar. Both work out the affected ids first and change the map once.
 */
import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import type { StoredTask } from '@/libs/types/task';
import type { CalendarDeletion } from '../../actions/tasks/actionRecords';
import { formatTask } from '../../lib/formatters';
import { changeRecords, getRecords } from '../../lib/records/recordMap';
import type { TasksMap } from '../../state/tasks';
import { isFullTask, removeTasks } from './taskRecords';

/** What an insert or a replace on the schedule did to tasks. */
export const applyScheduleChange = (
  map: TasksMap,
  response: ScheduleChangeResponse | undefined,
  /** Of the unsaved item whose place the changed tasks take. */
  temporaryId: string | undefined,
): TasksMap => {
  const changes = new Map<string, StoredTask | undefined>();
  // Deletions go in first, so that a task that is both deleted and returned ends up stored with
  // its new row.
  for (const { task_id } of response?.delete?.task ?? []) changes.set(String(task_id), undefined);
  for (const row of response?.task ?? []) {
    if (!row.task_id) continue;
    const task = formatTask(row);
    // The record was just made by formatTask, so it can still be written to.
    if (temporaryId) task.replacesTempId = temporaryId;
    changes.set(task.task_id, task);
  }
  return changeRecords(map, changes);
};

/** Tasks that aren't synced with the calendar any more stay. */
export const removeCalendarTasks = (
  map: TasksMap,
  { extCalendarId, extRecurIds = [], extEventIds = [] }: CalendarDeletion,
): TasksMap => {
  // Ids are compared as strings on both sides, whichever form they arrive in.
  const recurrences = new Set(extRecurIds.map(String));
  const events = new Set(extEventIds.map(String));
  // Without any recurrence or event the deletion covers the whole calendar; otherwise a match in
  // either list is enough.
  const isWholeCalendar = recurrences.size === 0 && events.size === 0;
  const removed = getRecords(map)
    .filter(isFullTask)
    .filter(
      (task) =>
        task.ext_calendar_id === String(extCalendarId) &&
        task.integration_status > 0 &&
        (isWholeCalendar ||
          recurrences.has(String(task.ext_calendar_recur_id)) ||
          events.has(String(task.ext_calendar_event_id))),
    );
  return removeTasks(
    map,
    removed.map(({ task_id }) => task_id),
  );
};
