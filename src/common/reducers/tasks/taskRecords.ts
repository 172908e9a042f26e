import type { StoredTask, Task } from '@/libs/types/task';
import { fastDictionary } from '../../lib/fast-object-spread';
import { filterAndKeyBy } from '../../lib/keyBy';
import { getRecords, withRecords } from '../../lib/recordMap';

/** Tasks and search rows by id; unsaved tasks by their temporary id. */
export type TasksMap = Readonly<Record<string, StoredTask>>;

export const isFullTask = (task: StoredTask | undefined): task is Task =>
  task?.data_type === 'full';

/** Records to store, and ids of those to remove. */
export type TaskChanges = ReadonlyMap<string, StoredTask | undefined>;

/** Copies the map once, and only for a change. */
export const changeTasks = (map: TasksMap, changes: TaskChanges): TasksMap => {
  const stored = fastDictionary<StoredTask>();
  for (const [id, task] of changes) if (task) stored[id] = task;
  const isRemoved = (id: string) => changes.has(id) && !stored[id];

  if (![...changes.keys()].some((id) => isRemoved(id) && map[id])) {
    return Object.keys(stored).length > 0 ? withRecords(map, stored) : map;
  }
  const kept = filterAndKeyBy(getRecords(map), 'task_id', ({ task_id }) => !isRemoved(task_id));
  return Object.assign(kept, stored);
};

export const putTasks = (map: TasksMap, tasks: readonly StoredTask[]): TasksMap =>
  changeTasks(map, new Map(tasks.map((task) => [task.task_id, task])));

export const removeTasks = (map: TasksMap, ids: readonly string[]): TasksMap =>
  changeTasks(map, new Map(ids.map((id) => [id, undefined])));
