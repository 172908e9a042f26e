/*
 * Holds the time off types by id, together with the state of their loading. A load moves loadState
 * from UNLOADED to LOADING and on to LOADED or LOAD_FAILED, while saved and deleted types change
 * the records alone.
 */
import {
  ADD_TIMEOFF_TYPE_SUCCESS,
  DELETE_TIMEOFF_TYPE_SUCCESS,
  UPDATE_TIMEOFF_TYPE_SUCCESS,
} from '../actions/timeoffs/actionTypes';
import type { TimeoffTypesAction } from '../actions/timeoffTypes/actionRecords';
import {
  TIMEOFF_TYPES_LOAD_FAILED,
  TIMEOFF_TYPES_LOAD_FINISH,
  TIMEOFF_TYPES_LOAD_START,
} from '../actions/timeoffTypes/actionTypes';
import { omitOne } from '../lib/records/omit';
import { replaceRecords } from '../lib/records/storeRecords';
import type { TimeoffTypesState } from '../state/timeoffTypes';

const DEFAULT_STATE: TimeoffTypesState = { timeoffTypes: {}, loadState: 'UNLOADED' };

const timeoffTypes = (
  state: TimeoffTypesState = DEFAULT_STATE,
  action: TimeoffTypesAction,
): TimeoffTypesState => {
  switch (action.type) {
    case TIMEOFF_TYPES_LOAD_START:
      // Types from an earlier load stay available during a new one, and also after a failure.
      return { ...state, loadState: 'LOADING' };
    case TIMEOFF_TYPES_LOAD_FINISH:
      return {
        timeoffTypes: replaceRecords(state.timeoffTypes, action.timeoffTypes),
        loadState: 'LOADED',
      };
    case TIMEOFF_TYPES_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case ADD_TIMEOFF_TYPE_SUCCESS:
    case UPDATE_TIMEOFF_TYPE_SUCCESS: {
      const { payload } = action;
      // A payload without an id has no key to be stored under.
      if (!payload?.timeoff_type_id) return state;
      // Adding and updating are the same step: the payload replaces the whole record of its id.
      const saved = { [payload.timeoff_type_id]: payload };
      return { ...state, timeoffTypes: { ...state.timeoffTypes, ...saved } };
    }
    case DELETE_TIMEOFF_TYPE_SUCCESS: {
      // The id may come as a string, so '3' is read as 3. A missing, zero or unknown id returns
      // the same state.
      const id = Number(action.id);
      if (!id || !state.timeoffTypes[id]) return state;
      return { ...state, timeoffTypes: omitOne(state.timeoffTypes, id) };
    }
    default:
      return state;
  }
};

export default timeoffTypes;
