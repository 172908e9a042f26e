import type { Holiday } from '@/libs/types/holiday';
import { createSliceLoader } from '../../lib/createSliceLoader';
import { requestList } from '../../lib/requestList';
import type { HolidaysAction } from './actionRecords';
import { HOLIDAYS_LOAD_FAILED, HOLIDAYS_LOAD_FINISH, HOLIDAYS_LOAD_START } from './actionTypes';

export const ensureHolidaysLoaded = createSliceLoader<HolidaysAction, Holiday[]>('holidays', {
  start: { type: HOLIDAYS_LOAD_START },
  load: () => requestList<Holiday>('holidays', { 'per-page': 5000 }),
  finish: (holidays) => ({ type: HOLIDAYS_LOAD_FINISH, holidays }),
  fail: { type: HOLIDAYS_LOAD_FAILED },
  report: (error) => console.error(error),
});
