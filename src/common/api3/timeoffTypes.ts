import type { DateText } from '@/libs/types/dateText';
import { operationsOf } from './operationsOf';

type TimeoffTypeOperations = {
  /** One person's balances on that date. */
  getTimeoffTypesBalance: (query: { peopleId: number; endDate: DateText }) => Promise<unknown>;
};

export const timeoffTypes = operationsOf<TimeoffTypeOperations>({
  getTimeoffTypesBalance: {
    verb: 'get',
    at: 'service',
    path: ({ peopleId, endDate }) =>
      `svc/ra/reports/timeoffs/balance/people/${peopleId}?date=${endDate}`,
  },
});
