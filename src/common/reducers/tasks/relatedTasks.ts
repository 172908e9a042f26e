/*
 * Carries changes of projects, phases, task names and people over to the tasks that refer to them.
 * The functions find the tasks by a foreign key or by person, then patch or remove them through
 * the shared map helpers. Search rows are included, as far as they have the field in question.
 */
import type { RawProject } from '@/libs/types/project';
import type { StoredTask, Task } from '@/libs/types/task';
import type { RawTaskMeta, TaskMeta } from '@/libs/types/taskMeta';
import { patchRecord } from '../../lib/answers/followEdit';
import { toNumberList } from '../../lib/formatters';
import { changeRecords, getRecords } from '../../lib/records/recordMap';
import type { TasksMap } from '../../state/tasks';
import { toTaskFields } from './getInheritedFields';
import { putTasks, removeTasks, type TaskChanges } from './taskRecords';

type Id = number | string;
type ForeignKey = 'project_id' | 'phase_id' | 'task_meta_id';

/**
 * Ids are compared as numbers, so '12' finds tasks of 12. A task without the field gives NaN or 0
 * and matches nothing.
 */
const findRelated = (map: TasksMap, key: ForeignKey, ids: readonly (Id | undefined)[]) => {
  // 0 stands for none.
  const wanted = new Set(toNumberList(ids).filter((id) => id > 0));
  // Spares the walk through all records when no real id is left.
  if (wanted.size === 0) return [];
  return getRecords(map).filter((task: Pick<Task, ForeignKey>) => wanted.has(Number(task[key])));
};

export const removeRelatedTasks = (map: TasksMap, key: ForeignKey, ids: readonly Id[]): TasksMap =>
  removeTasks(
    map,
    findRelated(map, key, ids).map(({ task_id }) => task_id),
  );

type Inherited = Partial<Pick<Task, 'name' | 'billable' | 'status' | 'task_meta_id'>>;

/** Gives the tasks what their project, phase or task name says of them. */
export const patchRelatedTasks = (
  map: TasksMap,
  key: ForeignKey,
  ids: readonly (Id | undefined)[],
  fields: Inherited,
): TasksMap => {
  // An undefined field means that nothing is said about it, and it must not erase the task's own
  // value. Null does count as a value.
  const changes = Object.entries(fields).filter(([, value]) => value !== undefined);
  if (changes.length === 0) return map;
  const patch = Object.fromEntries(changes);
  // Only tasks that differ in at least one field are patched, so the others keep their identity.
  return putTasks(
    map,
    findRelated(map, key, ids)
      .filter((task) => changes.some(([field, value]) => Reflect.get(task, field) !== value))
      .map((task) => patchRecord(task, patch)),
  );
};

/** Tasks carry a copy of their name, which may have been merged into this one. */
export const applyTaskName = (
  map: TasksMap,
  taskName: TaskMeta | RawTaskMeta | undefined,
  ids: readonly (Id | undefined)[],
): TasksMap => {
  if (!taskName) return map;
  const { task_meta_id, task_name: name, billable } = taskName;
  // A task_meta_id of 0 becomes undefined and so drops out of the patch, which leaves the tasks
  // their present id.
  const fields = { name, billable, task_meta_id: task_meta_id || undefined };
  return patchRelatedTasks(map, 'task_meta_id', ids, fields);
};

/** Imported projects make their tasks new records, changed or not. */
export const patchImportedProjects = (
  map: TasksMap,
  projects: readonly Pick<RawProject, 'project_id' | 'non_billable'>[],
): TasksMap => {
  // Projects that don't state non_billable are left out, and so their tasks stay untouched.
  const fields = new Map(
    projects
      .filter(({ non_billable }) => non_billable != null)
      .map(({ project_id, non_billable }) => [Number(project_id), toTaskFields({ non_billable })]),
  );
  const tasks = findRelated(map, 'project_id', [...fields.keys()]);
  return putTasks(
    map,
    tasks.map((task) => patchRecord<StoredTask>(task, fields.get(Number(task.project_id)) ?? {})),
  );
};

/**
 * Returns changes for the tasks of these people only. Taking off person 4 turns a task of 4 and 5
 * into one of 5, and removes a task of 4 alone.
 */
const withoutPeople = (tasks: readonly StoredTask[], ids: readonly Id[]): TaskChanges => {
  const removed = new Set(ids.map(Number));
  const isRemoved = (id: Id) => removed.has(Number(id));
  return new Map(
    tasks
      .filter(({ people_ids }) => people_ids.some(isRemoved))
      .map((task) => {
        const people_ids = task.people_ids.filter((id) => !isRemoved(id));
        return [
          task.task_id,
          task.people_ids.length > 1 ? patchRecord(task, { people_ids }) : undefined,
        ];
      }),
  );
};

/** A task of one person goes with that person. */
export const removePeople = (map: TasksMap, ids: readonly Id[]): TasksMap =>
  ids.length > 0 ? changeRecords(map, withoutPeople(getRecords(map), ids)) : map;

/**
 * Works like removePeople, but looks only at tasks of the given projects. An empty list of
 * projects finds none.
 */
export const removePersonFromProjects = (
  map: TasksMap,
  personId: Id,
  projectIds: readonly Id[],
): TasksMap =>
  changeRecords(map, withoutPeople(findRelated(map, 'project_id', projectIds), [personId]));
