import type { Holiday } from '@/libs/types/holiday';
import type {
  ADD_HOLIDAY_SUCCESS,
  DELETE_HOLIDAY_SUCCESS,
  HOLIDAYS_LOAD_FAILED,
  HOLIDAYS_LOAD_FINISH,
  HOLIDAYS_LOAD_START,
  UPDATE_HOLIDAY_SUCCESS,
} from './actionTypes';

export type HolidaySavedAction = {
  type: typeof ADD_HOLIDAY_SUCCESS | typeof UPDATE_HOLIDAY_SUCCESS;
  payload: Holiday;
  id?: number;
  isLiveUpdate?: boolean;
};

/** Names the holiday by its id or in its payload. */
export type HolidayDeletedAction = {
  type: typeof DELETE_HOLIDAY_SUCCESS;
  id?: number | string;
  payload?: Partial<Holiday>;
  isLiveUpdate?: boolean;
};

export type HolidaysAction =
  | { type: typeof HOLIDAYS_LOAD_START }
  | { type: typeof HOLIDAYS_LOAD_FINISH; holidays: Holiday[] }
  | { type: typeof HOLIDAYS_LOAD_FAILED }
  | HolidaySavedAction
  | HolidayDeletedAction;
