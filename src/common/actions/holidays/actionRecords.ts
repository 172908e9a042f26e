import type { Holiday } from '@/libs/types/holiday';
import type { RecordDeletedAction, RecordSavedAction } from '../recordActions';
import type * as types from './actionTypes';

export type HolidaySavedAction = RecordSavedAction<
  typeof types.ADD_HOLIDAY_SUCCESS | typeof types.UPDATE_HOLIDAY_SUCCESS,
  Holiday
>;

export type HolidayDeletedAction = RecordDeletedAction<
  typeof types.DELETE_HOLIDAY_SUCCESS,
  Holiday,
  number | string
>;

export type HolidaysAction =
  | { type: typeof types.HOLIDAYS_LOAD_START }
  | { type: typeof types.HOLIDAYS_LOAD_FINISH; holidays: Holiday[] }
  | { type: typeof types.HOLIDAYS_LOAD_FAILED }
  | HolidaySavedAction
  | HolidayDeletedAction;
