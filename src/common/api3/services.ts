import type { DateText } from '@/libs/types/dateText';
import { operationsOf } from './operationsOf';

type BalanceQuery = {
  timeoffTypeId: number;
  date: DateText;
  peopleId: number;
  /** Counts as if this time off weren't there. */
  ignoreTimeoffId?: number | string;
};

type PushToken = { token: string; type: string; experienceId: string };

type ServiceOperations = {
  getTimeoffBalance: (query: BalanceQuery) => Promise<unknown>;
  getAllTimeoffBalance: (query: { date: DateText }) => Promise<unknown>;
  notifyOnlineStatus: () => Promise<unknown>;
  updatePushToken: (pushToken: PushToken) => Promise<unknown>;
};

/** Reports and notifications. */
export const services = operationsOf<ServiceOperations>({
  getTimeoffBalance: {
    verb: 'get',
    at: 'service',
    path: ({ timeoffTypeId }) => `svc/ra/reports/timeoffs/balance/${timeoffTypeId}`,
    payload: ({ date, peopleId, ignoreTimeoffId }) => ({
      date,
      peopleId,
      ...(ignoreTimeoffId && { ignoreTimeoffId }),
    }),
  },
  getAllTimeoffBalance: {
    verb: 'get',
    at: 'service',
    path: 'svc/ra/reports/timeoffs/balance/all',
    payload: ({ date }) => ({ date }),
  },
  notifyOnlineStatus: { verb: 'get', at: 'service', path: 'svc/nf/ping' },
  updatePushToken: {
    verb: 'put',
    at: 'service',
    path: 'svc/nf/push',
    payload: ({ token, type, experienceId }) => ({ token, type, experienceId }),
    // Never relative to the page.
    options: () => ({ hostname: undefined }),
  },
});
