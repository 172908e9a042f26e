/*
 * Applies creates, edits and splits of tasks to the map, first as the user made them and then as
 * the service answers. A new task waits under its createdTs until confirm moves it to its real id;
 * an edit is stored at once and reconcileUpdate later adds only what the answer settles. The
 * functions collect their changes by id and hand them to changeRecords in one go, so that a move
 * or a split is a single step.
 */
import type { StoredTask, Task } from '@/libs/types/task';
import type {
  CreatedTask,
  EditedTask,
  SplitTaskAction,
  TaskUpdateAction,
  TaskUpdatedAction,
} from '../../actions/tasks/actionRecords';
import { patchRecord } from '../../lib/answers/followEdit';
import { formatTask, formatTaskId } from '../../lib/formatters';
import { logFailure } from '../../lib/logFailure';
import { changeRecords } from '../../lib/records/recordMap';
import { getHours } from '../../lib/scheduled/getHours';
import type { TasksMap } from '../../state/tasks';
import { formatTaskFieldsFromOptimisticUpdate } from './formatOptimisticUpdate';
import { isFullTask, type TaskChanges, toTask } from './taskRecords';

/**
 * An undefined value removes the record of that id.
 */
type Changes = Map<string, StoredTask | undefined>;

/**
 * The createdTs serves both as key and as task_id, so that a failure or a confirmation can find
 * the task again. The hours are worked out from the whole item, and hours_pd itself isn't stored.
 */
export const addUnsaved = (
  map: TasksMap,
  item: EditedTask & { task_id: string; createdTs: string },
): TasksMap => {
  const { hours, hours_pd, billable, people_ids, ...rest } = item;
  const task = formatTask({
    ...rest,
    task_id: item.createdTs,
    people_ids: people_ids && [...people_ids],
    hours: getHours(item),
    billable: billable ? 1 : 0,
  });
  return changeRecords(map, new Map([[item.createdTs, task]]));
};

/**
 * Returns the changes instead of a new map, so that a split can add its other tasks to them. An
 * answer with createdTs 'temp' and id 7 removes 'temp' and stores 7 with replacesTempId 'temp'.
 */
const confirm = (map: TasksMap, { createdTs, ...item }: CreatedTask): TaskChanges => {
  const created = formatTask(item);
  const known = map[created.task_id];
  const stored = isFullTask(known) ? known : undefined;
  if (!createdTs) {
    // The live update of a create doesn't know which unsaved task it was.
    const { replacesTempId } = stored ?? {};
    // Keeps the link to the unsaved task that an earlier answer has set; the bare record would
    // wipe it out.
    return new Map([[created.task_id, { ...created, replacesTempId }]]);
  }
  // A live update that was faster than the answer knows better.
  const task = patchRecord(stored ?? created, { createdTs, replacesTempId: createdTs });
  return new Map([
    [createdTs, undefined],
    [task.task_id, task],
  ]);
};

export const confirmCreated = (map: TasksMap, item: CreatedTask): TasksMap =>
  changeRecords(map, confirm(map, item));

/**
 * A live update is a row of the service and is formatted as such, a local edit takes the
 * optimistic form. That form turns a missing billable into 0, so the stored value is put back when
 * the edit doesn't mention it.
 */
const toStoredTask = (action: TaskUpdateAction, id: string, stored: StoredTask | undefined) => {
  if (!action.item) return undefined;
  if (action.isLiveUpdate) return formatTask(action.item, id);
  const task = formatTaskFieldsFromOptimisticUpdate({ ...action.item, task_id: id });
  return stored && action.item.billable == null ? { ...task, billable: stored.billable } : task;
};

/** A repetition is stored as the task that it repeats. */
export const applyUpdate = (map: TasksMap, action: TaskUpdateAction): TasksMap => {
  if (!action.item) {
    logFailure('Trying to update task without item');
    return map;
  }
  const id = formatTaskId(action.item);
  const task = toStoredTask(action, id, map[id]);
  const changes: Changes = new Map([[id, task]]);
  const rootId = task?.root_task_id;
  // A task that is its own root needs no second entry, which would overwrite the edit under the
  // same id. If 8 is edited to have root 5 and 5 has no root yet, 5 gets itself as root.
  const root = rootId && rootId !== id ? map[rootId] : undefined;
  // Whatever is linked to another task makes that one a linked task too.
  if (rootId && isFullTask(root) && !root.root_task_id) {
    changes.set(rootId, patchRecord(root, { root_task_id: rootId }));
  }
  return changeRecords(map, changes);
};

const LINKS = ['root_task_id', 'parent_task_id'] as const;

type Link = string | number | null | undefined;
/**
 * Null, undefined, 0 and an empty string all mean no link, and 5 equals '5'.
 */
const isSameLink = (link: Link, other: Link) => String(link || '') === String(other || '');

/** The edit is stored already; the answer adds only what the service settles. */
export const reconcileUpdate = (
  map: TasksMap,
  { item, previous }: Pick<TaskUpdatedAction, 'item' | 'previous'>,
): TasksMap => {
  // Without the record from before the edit there is nothing to tell what the service changed.
  if (!item?.task_id || !previous) return map;
  const id = formatTaskId({ task_id: item.task_id });
  const stored = map[id];
  if (!isFullTask(stored)) return map;
  const before: Partial<Omit<Task, 'data_type'>> = previous;
  const settled: Partial<Task> = {};

  const { integration_status, task_meta_id, billable } = item;
  if (integration_status != null && integration_status !== before.integration_status) {
    settled.integration_status = Number(integration_status);
  }
  for (const link of LINKS) {
    const isNew = item[link] !== undefined && !isSameLink(item[link], before[link]);
    // A live update that was faster than the answer knows better.
    if (isNew && isSameLink(stored[link], before[link])) {
      // With no parent before the edit and 5 in the answer, '5' is stored, unless the stored
      // parent has changed in the meantime.
      settled[link] = item[link] ? String(item[link]) : null;
    }
  }
  // An edit without the id of a task name leaves name and billing to the service.
  if (task_meta_id && !stored.task_meta_id) {
    settled.task_meta_id = task_meta_id;
    if (billable != null) settled.billable = billable ? 1 : 0;
  }
  // Returning the same map avoids a new record with the same content.
  if (Object.keys(settled).length === 0) return map;
  return changeRecords(map, new Map([[id, patchRecord(stored, settled)]]));
};

export const applySplit = (
  map: TasksMap,
  { newTask, updatedTask, updatedTaskId, otherAffectedTasks = [] }: SplitTaskAction,
): TasksMap => {
  // Later entries win, so the updated and the affected rows go in after the new task. Without an
  // updatedTask the entry is undefined and removes that task.
  const changes: Changes = new Map(newTask && confirm(map, newTask));
  changes.set(String(updatedTaskId), updatedTask && toTask(map, updatedTask));
  for (const row of otherAffectedTasks) changes.set(String(row.task_id), toTask(map, row));
  return changeRecords(map, changes);
};
