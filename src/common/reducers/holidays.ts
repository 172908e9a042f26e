/*
 * Holds the holidays by holiday_id, along with how far their loading has come. A load replaces the
 * list, while a save or a deletion touches a single entry. Changes to people also reach this
 * reducer: they leave the contents alone but give every holiday a new object.
 */
import type { HolidaysAction } from '../actions/holidays/actionRecords';
import {
  ADD_HOLIDAY_SUCCESS,
  DELETE_HOLIDAY_SUCCESS,
  HOLIDAYS_LOAD_FAILED,
  HOLIDAYS_LOAD_FINISH,
  HOLIDAYS_LOAD_START,
  UPDATE_HOLIDAY_SUCCESS,
} from '../actions/holidays/actionTypes';
import type { PeopleImportedAction, PersonUpdatedAction } from '../actions/people/actionRecords';
import { PEOPLE_IMPORTED, PEOPLE_UPDATED } from '../actions/people/actionTypes';
import { keyBy } from '../lib/keyBy';
import { isSameRecord } from '../lib/records/isKnown';
import { omitOne } from '../lib/records/omit';
import { getRecords } from '../lib/records/recordMap';
import { replaceRecords } from '../lib/records/storeRecords';
import type { HolidaysState } from '../state/holidays';

const DEFAULT_STATE: HolidaysState = { holidays: {}, loadState: 'UNLOADED' };

const holidays = (
  state: HolidaysState = DEFAULT_STATE,
  action: HolidaysAction | PersonUpdatedAction | PeopleImportedAction,
): HolidaysState => {
  switch (action.type) {
    case HOLIDAYS_LOAD_START:
      // The held holidays stay in place during a load, and also after a failed one.
      return { ...state, loadState: 'LOADING' };
    case HOLIDAYS_LOAD_FINISH:
      return {
        holidays: replaceRecords(
          state.holidays,
          keyBy(action.holidays, 'holiday_id'),
          isSameRecord,
        ),
        loadState: 'LOADED',
      };
    case HOLIDAYS_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case ADD_HOLIDAY_SUCCESS:
    case UPDATE_HOLIDAY_SUCCESS: {
      const { payload } = action;
      // The payload replaces the held holiday whole; its fields are not merged.
      return { ...state, holidays: { ...state.holidays, [payload.holiday_id]: payload } };
    }
    case DELETE_HOLIDAY_SUCCESS: {
      // If neither place has an id, Number gives NaN, which finds no holiday, and the state stays
      // as it is.
      const id = Number(action.id ?? action.payload?.holiday_id);
      return state.holidays[id] ? { ...state, holidays: omitOne(state.holidays, id) } : state;
    }
    case PEOPLE_IMPORTED:
    case PEOPLE_UPDATED: {
      // The schedule draws only new records again, and a holiday spans everybody's row.
      const copies = getRecords(state.holidays).map((holiday) => ({ ...holiday }));
      // With no holidays there is nothing to draw again, so the same state is returned.
      return copies.length > 0 ? { ...state, holidays: keyBy(copies, 'holiday_id') } : state;
    }
    default:
      return state;
  }
};

export default holidays;
