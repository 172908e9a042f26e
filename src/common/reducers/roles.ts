/*
 * Keeps roles by id along with their load state. A finished fetch hands the whole list to
 * replaceRecords, while an added or updated role takes one common path through storeRecords.
 * Starting or failing a fetch leaves the stored roles in place.
 */
import {
  ADD_ROLE_SUCCESS,
  DELETE_ROLE_SUCCESS,
  FETCH_ROLES,
  FETCH_ROLES_FAILURE,
  FETCH_ROLES_SUCCESS,
  UPDATE_ROLE_SUCCESS,
} from '@/libs/constants/roles';
import type { RolesAction } from '../actions/roles/actionRecords';
import { keyBy } from '../lib/keyBy';
import { omitOne } from '../lib/records/omit';
import { replaceRecords, storeRecords } from '../lib/records/storeRecords';
import type { RolesState } from '../state/roles';

const DEFAULT_STATE: RolesState = { roles: {}, loadState: 'UNLOADED' };

export const roles = (state: RolesState = DEFAULT_STATE, action: RolesAction): RolesState => {
  switch (action.type) {
    case FETCH_ROLES:
      return { ...state, loadState: 'LOADING' };
    case FETCH_ROLES_FAILURE:
      return { ...state, loadState: 'LOAD_FAILED' };
    case FETCH_ROLES_SUCCESS: {
      const loaded = keyBy(action.entities, 'id');
      return { roles: replaceRecords(state.roles, loaded), loadState: 'LOADED' };
    }
    case ADD_ROLE_SUCCESS:
    case UPDATE_ROLE_SUCCESS: {
      // keyBy takes a list, so the single role is wrapped in one; the shallow copy keeps the
      // stored record a separate object from the payload.
      const saved = keyBy([{ ...action.payload }], 'id');
      return { roles: storeRecords(state.roles, saved), loadState: 'LOADED' };
    }
    case DELETE_ROLE_SUCCESS: {
      const { id } = action;
      // A missing or unknown id returns the same state, so nothing that compares by identity sees
      // a change.
      if (!id || !state.roles[id]) return state;
      return { ...state, roles: omitOne(state.roles, id) };
    }
    default:
      return state;
  }
};
