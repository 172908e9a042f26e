import type { LoggedTimeLock } from '@/libs/types/loggedTimeLock';
import { operationsOf } from './operationsOf';

type LoggedTimeLockOperations = {
  fetchLockLoggedTimeConfig: () => Promise<LoggedTimeLock | { error: unknown }>;
  upsertLockLoggedTimeConfig: (
    active: LoggedTimeLock['active'],
    interval: number,
    frequency: string,
  ) => Promise<LoggedTimeLock>;
};

export const loggedTimeLock = operationsOf<LoggedTimeLockOperations>({
  fetchLockLoggedTimeConfig: { verb: 'get', at: 'v3', path: 'log-time-lock' },
  upsertLockLoggedTimeConfig: {
    verb: 'post',
    at: 'top',
    path: 'log-time-lock',
    payload: (active, interval, frequency) => ({ active: active ? 1 : 0, interval, frequency }),
  },
});
