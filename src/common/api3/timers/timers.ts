import type { DateText } from '@/libs/types/dateText';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import type { Timer } from '@/libs/types/timer';
import type { TimerStartRequest } from '@/libs/types/timerStartRequest';
import { operationsOf } from '../operationsOf';

type TimerQuery = { start_date?: DateText; end_date?: DateText };

/** A timer that ran without the program: names the scheduled task, or the entry that exists. */
export type TimerCreateRequest = Pick<
  TimerStartRequest,
  | 'people_id'
  | 'project_id'
  | 'phase_id'
  | 'date'
  | 'timezone'
  | 'task_id'
  | 'task_meta_id'
  | 'task_name'
  | 'notes'
  | 'logged_time_id'
> & {
  /** Epoch milliseconds. */
  start_timestamp: number;
  end_timestamp: number;
};

export type TimerUpdateRequest = Pick<Timer, '_id' | 'start_timestamp' | 'end_timestamp'>;

/** A change of a timer answers with the logged-time entry that the timer books to. */
type TimerOperations = {
  /** `timeout` in milliseconds. */
  getActiveTimers: (query?: TimerQuery, timeout?: number) => Promise<Timer[]>;
  getInactiveTimers: (query?: TimerQuery) => Promise<Timer[]>;
  startTimer: (timer: TimerStartRequest) => Promise<RawLoggedTime>;
  stopTimer: (timerId: string) => Promise<RawLoggedTime>;
  createTimer: (timer: TimerCreateRequest) => Promise<RawLoggedTime>;
  updateTimer: (timer: TimerUpdateRequest) => Promise<RawLoggedTime>;
  deleteTimer: (timerId: string) => Promise<RawLoggedTime>;
};

const TIMER = 'svc/timer-api/timer';

/** A late answer to a change still counts. */
const getTimeLimit = () => ({ timeout: 60_000 });

export const timers = operationsOf<TimerOperations>({
  getActiveTimers: {
    verb: 'get',
    at: 'service',
    path: TIMER,
    payload: (query) => ({ active: 1, ...query }),
    options: (_query, timeout) => ({ timeout }),
    answer: 'list',
  },
  getInactiveTimers: {
    verb: 'get',
    at: 'service',
    path: TIMER,
    payload: (query) => ({ active: 0, ...query }),
    answer: 'list',
  },
  startTimer: {
    verb: 'post',
    at: 'service',
    path: `${TIMER}/start`,
    payload: (timer) => timer,
    options: getTimeLimit,
  },
  stopTimer: {
    verb: 'post',
    at: 'service',
    path: (timerId) => `${TIMER}/stop/${timerId}`,
    payload: () => null,
    options: getTimeLimit,
  },
  createTimer: {
    verb: 'post',
    at: 'service',
    path: TIMER,
    payload: (timer) => timer,
    options: getTimeLimit,
  },
  updateTimer: {
    verb: 'put',
    at: 'service',
    path: ({ _id }) => `${TIMER}/${_id}`,
    payload: (timer) => timer,
    options: getTimeLimit,
  },
  deleteTimer: {
    verb: 'del',
    at: 'service',
    path: (timerId) => `${TIMER}/${timerId}`,
    options: getTimeLimit,
  },
});
