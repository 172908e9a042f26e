import type { DaySpan } from '@/libs/types/daySpan';
import type { LoggedHours, LoggedTimeRequest, RawLoggedTime } from '@/libs/types/loggedTime';
import { operationsOf } from './operationsOf';

/** Everybody's without a person. */
export type LoggedTimeQuery = DaySpan & { people_id?: number };

/** The ways to save an entry, or several, answer with a list in the order of the request. */
type LoggedTimeOperations = {
  /** `timeout` in milliseconds. */
  fetchLoggedTimes: (days: LoggedTimeQuery, timeout?: number) => Promise<RawLoggedTime[]>;
  fetchLoggedHours: (days: LoggedTimeQuery) => Promise<LoggedHours[]>;
  createLoggedTime: (entry: LoggedTimeRequest) => Promise<RawLoggedTime[]>;
  updateLoggedTime: (entry: LoggedTimeRequest, isRedo: boolean) => Promise<RawLoggedTime[]>;
  bulkCreateLoggedTimes: (entries: LoggedTimeRequest[]) => Promise<RawLoggedTime[]>;
  bulkDeleteLoggedTimes: (ids: string[]) => Promise<unknown>;
  deleteLoggedTime: (id: string, taskId?: string | number | null) => Promise<unknown>;
};

const LOGGED_TIME = 'logged-time';

/** Later changes of an entry wait for these, so none may hang. */
const getTimeLimit = () => ({ timeout: 60_000 });

export const loggedTimes = operationsOf<LoggedTimeOperations>({
  fetchLoggedTimes: {
    verb: 'get',
    at: 'v3',
    path: LOGGED_TIME,
    payload: (days) => days,
    options: (_days, timeout) => ({ timeout }),
    answer: 'list',
  },
  fetchLoggedHours: {
    verb: 'get',
    at: 'v3',
    path: `${LOGGED_TIME}/summary`,
    payload: (days) => days,
    answer: 'list',
  },
  createLoggedTime: {
    verb: 'post',
    at: 'v3',
    path: LOGGED_TIME,
    payload: (entry) => [entry],
    options: getTimeLimit,
  },
  updateLoggedTime: {
    verb: 'put',
    at: 'v3',
    path: ({ logged_time_id }, isRedo) =>
      `${LOGGED_TIME}/${logged_time_id}${isRedo ? '?redo=1' : ''}`,
    payload: (entry) => [entry],
    options: getTimeLimit,
  },
  bulkCreateLoggedTimes: {
    verb: 'post',
    at: 'v3',
    path: LOGGED_TIME,
    payload: (entries) => entries,
    options: getTimeLimit,
  },
  bulkDeleteLoggedTimes: {
    verb: 'post',
    at: 'v3',
    path: `${LOGGED_TIME}/delete`,
    payload: (ids) => ids,
    options: getTimeLimit,
  },
  deleteLoggedTime: {
    verb: 'del',
    at: 'v3',
    path: (id, taskId) => `${LOGGED_TIME}/${id}?task_id=${taskId ?? ''}`,
    options: getTimeLimit,
  },
});
