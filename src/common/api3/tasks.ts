import type { RawTask } from '@/libs/types/task';
import type { RawTaskMeta } from '@/libs/types/taskMeta';
import type { RequestOptions } from '../lib/request/types';
import { operationsOf } from './operationsOf';

type TaskMetaId = RawTaskMeta['task_meta_id'];

type TaskOperations = {
  /** `options` are laid over the call's own. */
  getTaskMeta: (
    params?: { project_id?: number },
    options?: RequestOptions,
  ) => Promise<RawTaskMeta[]>;
  createTaskMeta: (fields: Partial<RawTaskMeta>) => Promise<RawTaskMeta>;
  updateTaskMeta: (fields: Partial<RawTaskMeta>, id: TaskMetaId) => Promise<RawTaskMeta>;
  deleteTaskMeta: (id: TaskMetaId) => Promise<unknown>;
  bulkDeleteTaskMeta: (ids: TaskMetaId[]) => Promise<unknown>;
  /** Answers with the name that remains. */
  mergeTaskMeta: (merge: object) => Promise<RawTaskMeta>;
};

/** The task names that a project's tasks and logged time share. */
export const tasks = operationsOf<TaskOperations>({
  getTaskMeta: {
    verb: 'get',
    at: 'v3',
    path: 'task-meta/all',
    payload: (params) => params,
    options: (_params, options) => options,
    answer: 'list',
  },
  createTaskMeta: { verb: 'post', at: 'v3', path: 'task-meta', payload: (fields) => fields },
  updateTaskMeta: {
    verb: 'put',
    at: 'v3',
    path: (_fields, id) => `task-meta/${id}`,
    payload: (fields) => fields,
  },
  deleteTaskMeta: { verb: 'del', at: 'v3', path: (id) => `task-meta/${id}` },
  bulkDeleteTaskMeta: {
    verb: 'post',
    at: 'v3',
    path: 'task-meta/bulk-delete',
    payload: (ids) => ({ task_meta_ids: ids }),
  },
  mergeTaskMeta: { verb: 'post', at: 'v3', path: 'task-meta/merge', payload: (merge) => merge },
});

type RepeatingTaskOperations = {
  /** Answers with every task that the change made or changed. */
  updateTaskStatusForRepeatingTask: (fields: object, taskId: number | string) => Promise<RawTask[]>;
};

export const repeatingTasks = operationsOf<RepeatingTaskOperations>({
  updateTaskStatusForRepeatingTask: {
    verb: 'post',
    at: 'v3',
    path: (_fields, taskId) => `tasks/${taskId}/status`,
    payload: (fields) => fields,
  },
});
