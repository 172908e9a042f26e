/*
 * Holds the public holiday regions together with the state of their loading. Start and failure
 * change only the load state, so regions from an earlier load stay readable; a success replaces
 * them all.
 */
import type { PublicHolidayRegion } from '@/libs/types/publicHolidayRegion';
import {
  PUBLIC_HOLIDAYS_LOAD_FAILURE,
  PUBLIC_HOLIDAYS_LOAD_START,
  PUBLIC_HOLIDAYS_LOAD_SUCCESS,
} from '../actions/settings-legacy/actionTypes';
import type { PublicHolidaysState } from '../state/publicHolidays';

type PublicHolidaysAction =
  | { type: typeof PUBLIC_HOLIDAYS_LOAD_START }
  | { type: typeof PUBLIC_HOLIDAYS_LOAD_SUCCESS; response: PublicHolidayRegion[] }
  | { type: typeof PUBLIC_HOLIDAYS_LOAD_FAILURE };

const DEFAULT_STATE: PublicHolidaysState = { regions: [], loadState: 'UNLOADED' };

const publicHolidays = (
  state: PublicHolidaysState = DEFAULT_STATE,
  action: PublicHolidaysAction,
): PublicHolidaysState => {
  switch (action.type) {
    case PUBLIC_HOLIDAYS_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case PUBLIC_HOLIDAYS_LOAD_SUCCESS:
      // Needs no spread of the old state, since both of its fields are set anew. The regions are
      // the response array itself, not a copy.
      return { regions: action.response, loadState: 'LOADED' };
    case PUBLIC_HOLIDAYS_LOAD_FAILURE:
      return { ...state, loadState: 'LOAD_FAILED' };
    default:
      return state;
  }
};

export default publicHolidays;
