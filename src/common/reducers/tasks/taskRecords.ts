import type { RawTask, StoredTask, Task } from '@/libs/types/task';
import { formatTask } from '../../lib/formatters';
import { changeRecords, type RecordChanges } from '../../lib/records/recordMap';
import type { TasksMap } from '../../state/tasks';

export const isFullTask = (task: StoredTask | undefined): task is Task =>
  task?.data_type === 'full';

/** None where only the search knows the task. */
export const findFullTask = (map: TasksMap, id: string): Task | undefined => {
  const task = map[id];
  return isFullTask(task) ? task : undefined;
};

/** The store's form of a row; a record that the store holds already stays itself. */
export const toTask = (map: TasksMap, row: RawTask): Task => {
  const known = map[row.task_id];
  return isFullTask(known) && row === known ? known : formatTask(row);
};

export type TaskChanges = RecordChanges<StoredTask>;

export const putTasks = (map: TasksMap, tasks: readonly StoredTask[]): TasksMap =>
  changeRecords(map, new Map(tasks.map((task) => [task.task_id, task])));

export const removeTasks = (map: TasksMap, ids: readonly string[]): TasksMap =>
  changeRecords(map, new Map(ids.map((id) => [id, undefined])));
