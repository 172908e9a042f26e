/*
 * Keeps the task names of projects, each a record that tasks and logged time refer to by
 * task_meta_id. Saving an existing one also rewrites the copies that those rows carry, and
 * deleting one hands its id to removeDependents. Other routes call taskNameOf to get the record
 * for a name, which creates it when the project has none. Creating, updating and deleting each
 * push a notification.
 */
import type { RawTaskMeta } from '@/libs/types/taskMeta';
import { getRow, isAsked, putRow, removeRow } from '../company/rows';
import type { SignedInCall, SignedInRoute } from '../session';
import { removeDependents } from './dependents';
import { getOwner } from './owner';
import { V3 } from './recordRoutes';

const PATH = `${V3}/task-meta`;

const push = (call: SignedInCall, action: string, item: RawTaskMeta, ids = [item.task_meta_id]) =>
  call.push({ notification: { type: 'task_meta', action, item, ids } });

/**
 * The stored counts start at 0 and aren't raised when a task is added, so the listing counts the
 * rows afresh.
 */
const withCounts = ({ company }: SignedInCall, taskName: RawTaskMeta): RawTaskMeta => {
  const isOf = ({ task_meta_id }: { task_meta_id?: number | null }) =>
    task_meta_id === taskName.task_meta_id;
  return {
    ...taskName,
    count_tasks: company.tasks.filter(isOf).length,
    count_logged_time: company.loggedTimes.filter(isOf).length,
  };
};

/** Tasks and entries carry a copy of their name. */
const renameRows = (
  { company }: SignedInCall,
  { task_meta_id, task_name, billable }: RawTaskMeta,
) => {
  const isOf = (row: { task_meta_id?: number | null }) => row.task_meta_id === task_meta_id;
  // This puts a new array in company.tasks, and code that took the array earlier still holds the
  // rows with the old name.
  company.tasks = company.tasks.map((task) =>
    isOf(task) ? { ...task, name: task_name, billable } : task,
  );
  company.loggedTimes = company.loggedTimes.map((entry) =>
    isOf(entry) ? { ...entry, task_name, billable } : entry,
  );
};

const save = (request: Partial<RawTaskMeta>, call: SignedInCall, before?: RawTaskMeta) => {
  const fields = { ...before, ...request };
  // The owner gives the project id and the default for billable: 0 under a non-billable owner,
  // else 1. A value in the request or the stored row overrides that default.
  const { project_id, non_billable } = getOwner(call, fields.project_id, 'A task name');
  const taskName = putRow(call.company.taskMetas, 'task_meta_id', {
    task_name: '',
    phase_id: 0,
    billable: non_billable ? 0 : 1,
    budget: null,
    count_tasks: 0,
    count_logged_time: 0,
    ...fields,
    project_id,
    task_meta_id: before?.task_meta_id ?? call.newId(),
  } satisfies RawTaskMeta);
  // A new name has a fresh id that no row carries yet, so only an update has copies to rewrite.
  if (before) renameRows(call, taskName);
  push(call, before ? 'update' : 'create', taskName);
  return taskName;
};

type Named = {
  task_meta_id?: number | null | undefined;
  task_name?: string | null | undefined;
  project_id: number;
  phase_id: number;
};

/** The record behind a task name; a name that the project doesn't have yet becomes one. */
export const taskNameOf = (call: SignedInCall, named: Named): RawTaskMeta => {
  const { task_meta_id, project_id, phase_id } = named;
  // An id wins over a name, so a caller that wants a search by name has to leave the id out.
  if (task_meta_id) return getRow(call.company.taskMetas, 'task_meta_id', task_meta_id);
  // Without a name the search is for an empty one, so unnamed tasks of the same project and phase
  // share one record.
  const task_name = named.task_name ?? '';
  return (
    call.company.taskMetas.find(
      (each) =>
        each.project_id === project_id &&
        (each.phase_id ?? 0) === phase_id &&
        each.task_name === task_name,
    ) ?? save({ project_id, phase_id, task_name }, call)
  );
};

const remove = (call: SignedInCall, ids: unknown[]) => {
  for (const id of ids) {
    const taskName = removeRow(call.company.taskMetas, 'task_meta_id', id);
    // The id is taken from the removed row, as the one from the path is text.
    removeDependents(call, 'task_meta_id', taskName.task_meta_id);
    push(call, 'delete', taskName);
  }
  return undefined;
};

export const taskNameRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: `${PATH}/all`,
    answer: (call) =>
      call.company.taskMetas
        .filter(({ project_id }) => isAsked(call.query, 'project_id', project_id))
        .map((taskName) => withCounts(call, taskName)),
  },
  {
    method: 'POST',
    path: `${PATH}/bulk-delete`,
    answer: (call) => remove(call, Object(call.body).task_meta_ids ?? []),
  },
  { method: 'POST', path: PATH, answer: (call) => save(Object(call.body), call) },
  {
    method: 'PUT',
    path: `${PATH}/:id`,
    answer: (call) =>
      save(Object(call.body), call, getRow(call.company.taskMetas, 'task_meta_id', call.params.id)),
  },
  { method: 'DELETE', path: `${PATH}/:id`, answer: (call) => remove(call, [call.params.id]) },
];
