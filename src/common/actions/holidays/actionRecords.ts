import type { Holiday } from '@/libs/types/holiday';
import type { RecordDeletedAction, RecordSavedAction } from '../recordActions';
import type {
  ADD_HOLIDAY_SUCCESS,
  DELETE_HOLIDAY_SUCCESS,
  HOLIDAYS_LOAD_FAILED,
  HOLIDAYS_LOAD_FINISH,
  HOLIDAYS_LOAD_START,
  UPDATE_HOLIDAY_SUCCESS,
} from './actionTypes';

export type HolidaySavedAction = RecordSavedAction<
  typeof ADD_HOLIDAY_SUCCESS | typeof UPDATE_HOLIDAY_SUCCESS,
  Holiday
>;

export type HolidayDeletedAction = RecordDeletedAction<
  typeof DELETE_HOLIDAY_SUCCESS,
  Holiday,
  number | string
>;

export type HolidaysAction =
  | { type: typeof HOLIDAYS_LOAD_START }
  | { type: typeof HOLIDAYS_LOAD_FINISH; holidays: Holiday[] }
  | { type: typeof HOLIDAYS_LOAD_FAILED }
  | HolidaySavedAction
  | HolidayDeletedAction;
