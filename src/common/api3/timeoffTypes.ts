import type { DateText } from '@/libs/types/dateText';
import type { TimeoffType } from '@/libs/types/timeoffType';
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

type TimeoffTypeListOperations = { fetchTimeoffTypes: () => Promise<TimeoffType[]> };

export const { fetchTimeoffTypes } = operationsOf<TimeoffTypeListOperations>({
  fetchTimeoffTypes: {
    verb: 'get',
    at: 'v3',
    path: 'timeoff-types',
    payload: () => ({ 'per-page': 5000 }),
    answer: 'list',
  },
});
