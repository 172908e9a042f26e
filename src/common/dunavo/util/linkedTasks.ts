import type { EntityId } from '../types/entities';

type LinkedTask = {
  task_id?: EntityId | null;
  root_task_id?: EntityId | null;
  parent_task_id?: EntityId | null;
};

type Tasks<Task> = readonly Task[] | Readonly<Record<string, Task>>;

/** All tasks that follow the task, its followers first, then theirs; each of them once. */
export const getDownstreamLinkedTasks = <Task extends LinkedTask>(
  tasks: Tasks<Task>,
  taskId: EntityId,
): Task[] => {
  const left = new Set<Task>(Object.values(tasks));
  const parentIds = new Set([String(taskId)]);
  const downstream: Task[] = [];
  for (;;) {
    const followers = [...left].filter(
      ({ parent_task_id }) => parent_task_id && parentIds.has(String(parent_task_id)),
    );
    if (followers.length === 0) return downstream;
    for (const follower of followers) {
      left.delete(follower);
      parentIds.add(String(follower.task_id));
    }
    downstream.push(...followers);
  }
};

/** Makes each of the tasks the first of a chain of its own, which everything behind it joins. */
export const unlink = (
  tasks: Readonly<Record<string, LinkedTask>>,
  newRootIds: readonly EntityId[] = [],
): void => {
  for (const id of newRootIds) {
    const root = tasks[id];
    if (!root) continue;
    root.root_task_id = id;
    root.parent_task_id = null;
    for (const task of getDownstreamLinkedTasks(tasks, id)) {
      task.root_task_id = id;
      task.parent_task_id = id;
    }
  }
};
