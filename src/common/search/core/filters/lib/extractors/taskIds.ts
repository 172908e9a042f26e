/*
 * Turns a filter on the name or status of tasks into the ids of the projects or people those tasks
 * belong to. A name search goes through the name groups when the context has them, and through the
 * stored tasks otherwise; a status search leaves the scan to collectIds. For people, logged time
 * is read first, because it decides which of the matching tasks still count.
 */
import type { StoredTask } from '@/libs/types/task';
import { getRecords } from '../../../../../lib/records/recordMap';
import { isLoggedTimeDeletePlaceholder } from '../../../../../selectors/loggedTimes';
import type { FilterContext } from '../../../types';
import { matchTaskByStatus } from '../matchStatus';
import {
  matchFoldedName,
  matchLoggedTaskByName,
  matchTaskByName,
  UNNAMED_TASK,
} from '../matchString';
import { collectIds, type Extractor } from './collectIds';

const getTasksByName = (
  { taskGroups, tasks = {} }: FilterContext,
  value: string,
  partial: boolean,
): StoredTask[] => {
  if (!taskGroups) {
    return getRecords(tasks).filter((task): task is StoredTask =>
      Boolean(task && matchTaskByName(task, value, partial)),
    );
  }
  return taskGroups.flatMap(({ normalizedVal, items }) => {
    // The unnamed search matches just the group whose normalizedVal is empty, so a task really
    // called "no task used" isn't found by it.
    const isMatch =
      value === UNNAMED_TASK ? !normalizedVal : matchFoldedName(normalizedVal, value, partial);
    return isMatch ? items : [];
  });
};

export const getProjectsIdsByTask: Extractor = (context, value, partial) =>
  new Set(getTasksByName(context, value, partial).map(({ project_id }) => project_id));

export const getProjectsIdsByTaskStatus: Extractor = ({ tasks }, value) =>
  collectIds(tasks, 'project_id', (task) => matchTaskByStatus(task, value));

/** In the log-time view also who logged such a task; a task logged with 0 hours is dropped there. */
export const getPeopleIdsByTask: Extractor = (context, value, partial) => {
  const people = new Set<number>();
  // Ids are kept as text because a Set doesn't convert: the number 7 would not match a task_id of
  // "7".
  const dropped = new Set<string>();
  for (const entry of (context.isLogTimeView && context.loggedTimes) || []) {
    if (
      !entry ||
      isLoggedTimeDeletePlaceholder(entry) ||
      !matchLoggedTaskByName(entry, value, partial)
    ) {
      continue;
    }
    if (entry.hours !== 0) {
      if (entry.people_id) people.add(entry.people_id);
    } else if (entry.task_id) dropped.add(String(entry.task_id));
  }
  // Runs after the loop over logged time, since dropped must be complete by then. It only adds, so
  // whoever logged hours on a dropped task stays in.
  for (const { people_ids, task_id } of getTasksByName(context, value, partial)) {
    if (!dropped.has(task_id)) for (const id of people_ids) people.add(id);
  }
  return people;
};
