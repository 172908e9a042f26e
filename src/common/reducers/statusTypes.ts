/*
 * Reducer that holds the status types by id together with the state of their load. A finished load
 * hands its list to replaceRecords along with the held map, while an update sets one record and
 * leaves the load state alone. Both give a nameless type its fallback name before it is stored.
 */
import type { StatusType } from '@/libs/types/statusType';
import type { StatusTypesAction } from '../actions/statusTypes/actionRecords';
import {
  STATUS_TYPE_UPDATED,
  STATUS_TYPES_LOAD_FAILED,
  STATUS_TYPES_LOAD_FINISH,
  STATUS_TYPES_LOAD_START,
} from '../actions/statusTypes/actionTypes';
import { keyBy } from '../lib/keyBy';
import { replaceRecords } from '../lib/records/storeRecords';
import type { StatusTypesState } from '../state/statusTypes';

const DEFAULT_STATE: StatusTypesState = { statusTypes: {}, loadState: 'UNLOADED' };

/**
 * The || also catches an empty string, so '' ends up as 'Custom' just as undefined does.
 */
const withName = (type: StatusType): StatusType => ({
  ...type,
  status_type_name: type.status_type_name || 'Custom',
});

const statusTypes = (
  state: StatusTypesState = DEFAULT_STATE,
  action: StatusTypesAction,
): StatusTypesState => {
  switch (action.type) {
    case STATUS_TYPES_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case STATUS_TYPES_LOAD_FINISH: {
      const loaded = keyBy(Object.values(action.statusTypes).map(withName), 'status_type_id');
      return { statusTypes: replaceRecords(state.statusTypes, loaded), loadState: 'LOADED' };
    }
    case STATUS_TYPES_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case STATUS_TYPE_UPDATED: {
      // An update without a record must return the same object, or subscribers would see a change.
      if (!action.statusType) return state;
      const saved = withName(action.statusType);
      return { ...state, statusTypes: { ...state.statusTypes, [saved.status_type_id]: saved } };
    }
    default:
      return state;
  }
};

export default statusTypes;
