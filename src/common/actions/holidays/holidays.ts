import type { Holiday } from '@/libs/types/holiday';
import { fetchHolidays } from '../../api3/holidays';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import { logFailure } from '../../lib/logFailure';
import type { HolidaysAction } from './actionRecords';
import { HOLIDAYS_LOAD_FAILED, HOLIDAYS_LOAD_FINISH, HOLIDAYS_LOAD_START } from './actionTypes';

export const ensureHolidaysLoaded = createSliceLoader<HolidaysAction, Holiday[]>('holidays', {
  start: { type: HOLIDAYS_LOAD_START },
  load: fetchHolidays,
  finish: (holidays) => ({ type: HOLIDAYS_LOAD_FINISH, holidays }),
  fail: { type: HOLIDAYS_LOAD_FAILED },
  report: logFailure,
});
