/*
 * Holds the departments by id, along with how far their loading has come. Raw records get an id on
 * their way in, and the helpers for saving, renaming and removing each yield a map.
 * withDepartments compares that map with the held one by identity, so a change without effect
 * returns the old state.
 */
import type { Department, RawDepartment } from '@/libs/types/department';
import type {
  DepartmentsAction,
  DepartmentsBulkUpdatedAction,
} from '../actions/departments/actionRecords';
import {
  ADD_DEPARTMENT_SUCCESS,
  DELETE_DEPARTMENT_SUCCESS,
  DEPARTMENT_LOAD_FAILED,
  DEPARTMENT_LOAD_FINISH,
  DEPARTMENT_LOAD_START,
  DEPARTMENTS_BULK_UPDATED,
  UPDATE_DEPARTMENT_SUCCESS,
} from '../actions/departments/actionTypes';
import { keyBy } from '../lib/keyBy';
import { omit } from '../lib/records/omit';
import { replaceRecords, storeRecords } from '../lib/records/storeRecords';
import type { DepartmentsMap, DepartmentsState } from '../state/departments';

const DEFAULT_STATE: DepartmentsState = { departments: {}, loadState: 'UNLOADED' };

const toDepartment = (department: RawDepartment): Department => ({
  id: department.department_id,
  ...department,
});

/** Only the names are new: the place in the tree stays. */
const rename = (departments: DepartmentsMap, result: DepartmentsBulkUpdatedAction['result'] = []) =>
  result.map(({ department_id, department_name: name }): Department => {
    const id = Number(department_id);
    // A department that is not held spreads as nothing and gets just its id and name. The id is
    // set last, so it is a number even when the result brought '5'.
    return { ...departments[id], id, name };
  });

/**
 * Reaches one level down: removing 3 takes a child 5, but not a 7 below 5. With no id the filter
 * matches nothing and the held map itself comes back.
 */
const removeWithSubdepartments = (departments: DepartmentsMap, removed: number | undefined) => {
  const ids = Object.values(departments)
    .filter(({ id, parent_id }) => removed && (id === removed || parent_id === removed))
    .map(({ id }) => id);
  return ids.length > 0 ? omit(departments, ids) : departments;
};

const withDepartments = (state: DepartmentsState, departments: DepartmentsMap): DepartmentsState =>
  departments === state.departments ? state : { ...state, departments };

const departments = (
  state: DepartmentsState = DEFAULT_STATE,
  action: DepartmentsAction,
): DepartmentsState => {
  const held = state.departments;
  switch (action.type) {
    case DEPARTMENT_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case DEPARTMENT_LOAD_FAILED:
      return { ...state, loadState: 'LOAD_FAILED' };
    case DEPARTMENT_LOAD_FINISH: {
      const loaded = keyBy((action.departments ?? []).map(toDepartment), 'department_id');
      // A finished load replaces the list, so an answer without departments counts as an empty
      // one.
      return { departments: replaceRecords(held, loaded), loadState: 'LOADED' };
    }
    case ADD_DEPARTMENT_SUCCESS:
    case UPDATE_DEPARTMENT_SUCCESS: {
      const saved = keyBy([toDepartment(action.payload)], 'department_id');
      return withDepartments(state, storeRecords(held, saved));
    }
    case DELETE_DEPARTMENT_SUCCESS: {
      // A payload, once present, decides alone; id is not a fallback for one that lacks
      // department_id.
      const id = action.payload ? action.payload.department_id : action.id;
      return withDepartments(state, removeWithSubdepartments(held, id));
    }
    case DEPARTMENTS_BULK_UPDATED:
      // Keyed by id, because a renamed department that was not held has no department_id.
      return withDepartments(state, storeRecords(held, keyBy(rename(held, action.result), 'id')));
    default:
      return state;
  }
};

export default departments;
