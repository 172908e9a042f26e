import type { DateText, GivenDate } from '@/libs/types/dateText';
import type { RawTask } from '@/libs/types/task';
import type { TaskRequest } from '@/libs/types/taskRequest';
import type { RawTimeoff } from '@/libs/types/timeoff';
import { getDaysQuery } from './helpers/getDaysQuery';
import { operationsOf } from './operationsOf';

/** Of the first link all fields are sent, of the others only the dates. */
type LinkRequest = TaskRequest | Pick<TaskRequest, 'task_id' | 'start_date' | 'end_date'>;

export type SplitReply = { task: RawTask[] };

type ScheduledTaskOperations = {
  fetchTasks: (start: GivenDate, end: GivenDate) => Promise<RawTask[]>;
  fetchTask: (id: string) => Promise<RawTask>;
  createTask: (task: Omit<TaskRequest, 'task_id'>) => Promise<RawTask>;
  updateTask: (task: TaskRequest, id: string) => Promise<RawTask>;
  deleteTask: (id: string) => Promise<unknown>;
  /** The task begins anew on that date. */
  splitTask: (id: string, date: DateText) => Promise<SplitReply>;
  fetchLinkedTasks: (rootId: string) => Promise<{ tasks: RawTask[]; timeoffs?: RawTimeoff[] }>;
  /** The dates of a linked task can't be changed by `updateTask`. */
  updateLinkedTask: (task: TaskRequest, id: string) => Promise<RawTask[]>;
  saveLinkedTasks: (tasks: LinkRequest[]) => Promise<RawTask[]>;
};

export const scheduledTasks = operationsOf<ScheduledTaskOperations>({
  fetchTasks: {
    verb: 'get',
    at: 'v3',
    path: 'tasks/all',
    payload: getDaysQuery,
    answer: 'list',
  },
  fetchTask: { verb: 'get', at: 'v3', path: (id) => `tasks/${id}`, answer: 'record' },
  createTask: { verb: 'post', at: 'v3', path: 'tasks', payload: (task) => task, answer: 'record' },
  updateTask: {
    verb: 'put',
    at: 'v3',
    path: (_task, id) => `tasks/${id}`,
    payload: (task) => task,
  },
  deleteTask: { verb: 'del', at: 'v3', path: (id) => `tasks/${id}` },
  splitTask: {
    verb: 'put',
    at: 'v3',
    path: (id) => `split/task/${id}`,
    payload: (_id, date) => ({ date }),
  },
  fetchLinkedTasks: { verb: 'get', at: 'v3', path: (rootId) => `linked-tasks/${rootId}` },
  updateLinkedTask: {
    verb: 'put',
    at: 'v3',
    path: (_task, id) => `linked-tasks/${id}`,
    payload: (task) => [task],
  },
  saveLinkedTasks: { verb: 'post', at: 'v3', path: 'linked-tasks', payload: (tasks) => tasks },
});
