import type { StoredTask, Task } from '@/libs/types/task';
import { changeRecords, type RecordChanges } from '../../lib/recordMap';

/** Tasks and search rows by id; unsaved tasks by their temporary id. */
export type TasksMap = Readonly<Record<string, StoredTask>>;

export const isFullTask = (task: StoredTask | undefined): task is Task =>
  task?.data_type === 'full';

export type TaskChanges = RecordChanges<StoredTask>;

export const putTasks = (map: TasksMap, tasks: readonly StoredTask[]): TasksMap =>
  changeRecords(map, new Map(tasks.map((task) => [task.task_id, task])));

export const removeTasks = (map: TasksMap, ids: readonly string[]): TasksMap =>
  changeRecords(map, new Map(ids.map((id) => [id, undefined])));
