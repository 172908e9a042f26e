import type { Holiday } from '@/libs/types/holiday';
import { operationsOf } from './operationsOf';

type HolidayOperations = { fetchHolidays: () => Promise<Holiday[]> };

export const { fetchHolidays } = operationsOf<HolidayOperations>({
  fetchHolidays: {
    verb: 'get',
    at: 'v3',
    path: 'holidays',
    payload: () => ({ 'per-page': 5000 }),
    answer: 'list',
  },
});
