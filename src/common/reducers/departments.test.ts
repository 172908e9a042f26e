/*
 * Runs the departments reducer on a small tree and checks which records remain, which change and
 * when the same state comes back. One table holds actions with an effect, a second those without.
 * The last test goes through the selectors, to show that their tree depends on ids and parents and
 * not on names.
 */
import { expect, test } from 'vitest';
import type { DepartmentsAction } from '../actions/departments/actionRecords';
import {
  ADD_DEPARTMENT_SUCCESS,
  DELETE_DEPARTMENT_SUCCESS,
  DEPARTMENT_LOAD_FINISH,
  DEPARTMENTS_BULK_UPDATED,
  UPDATE_DEPARTMENT_SUCCESS,
} from '../actions/departments/actionTypes';
import {
  getDepartmentsByName,
  getParentDepartments,
  getSubdepartments,
} from '../selectors/departments';
import type { DepartmentsState } from '../state/departments';
import departments from './departments';

/**
 * Three levels, 3 over 5 over 7, so that a deletion can show how deep it reaches.
 */
const design = { department_id: 3, name: 'Design', parent_id: null };
const motion = { department_id: 5, name: 'Motion', parent_id: 3 };
const titles = { department_id: 7, name: 'Titles', parent_id: 5 };

const load = (list = [design, motion, titles]) =>
  departments(undefined, { type: DEPARTMENT_LOAD_FINISH, departments: list });

/**
 * Integer keys are listed in ascending order, so the expected rows run by id whatever order they
 * were loaded in.
 */
const namesOf = (state: DepartmentsState) =>
  Object.values(state.departments).map(({ id, name, parent_id }) => [id, name, parent_id]);

// Deleting 3 takes 5 but leaves 7, which still names 5 as its parent. In the bulk case '5' finds
// the held record and keeps parent 3, while 9 is new and has no parent.
test.each<[string, DepartmentsAction, unknown[]]>([
  [
    'a deleted department takes its direct sub-departments along',
    { type: DELETE_DEPARTMENT_SUCCESS, id: 3 },
    [[7, 'Titles', 5]],
  ],
  [
    'the payload says what was deleted',
    { type: DELETE_DEPARTMENT_SUCCESS, id: 3, payload: { department_id: 7 } },
    [
      [3, 'Design', null],
      [5, 'Motion', 3],
    ],
  ],
  [
    'a bulk change renames and leaves the tree as it is',
    {
      type: DEPARTMENTS_BULK_UPDATED,
      result: [
        { department_id: '5', department_name: 'Film' },
        { department_id: 9, department_name: 'Sound' },
      ],
    },
    [
      [3, 'Design', null],
      [5, 'Film', 3],
      [7, 'Titles', 5],
      [9, 'Sound', undefined],
    ],
  ],
  [
    'a saved department replaces the one held',
    { type: UPDATE_DEPARTMENT_SUCCESS, payload: { department_id: 5, name: 'Film' } },
    [
      [3, 'Design', null],
      [5, 'Film', undefined],
      [7, 'Titles', 5],
    ],
  ],
])('%s', (_case, action, expected) => {
  expect(namesOf(departments(load(), action))).toEqual(expected);
});

// The empty payload counts although id 3 stands beside it, so nothing is deleted. The live update
// carries an equal copy of a held record.
test.each<DepartmentsAction>([
  { type: DELETE_DEPARTMENT_SUCCESS },
  { type: DELETE_DEPARTMENT_SUCCESS, id: 3, payload: {} },
  { type: DELETE_DEPARTMENT_SUCCESS, id: 99 },
  { type: DEPARTMENTS_BULK_UPDATED, result: [] },
  { type: DEPARTMENTS_BULK_UPDATED },
  { type: ADD_DEPARTMENT_SUCCESS, payload: { ...motion }, isLiveUpdate: true },
])('nothing changes for %o', (action) => {
  const state = load();
  expect(departments(state, action)).toBe(state);
});

test('the tree lists direct sub-departments and stays the same when only a name changes', () => {
  const orphan = { department_id: 8, name: 'Motion', parent_id: 99 };
  const before = { departments: load([orphan, motion, design]) };
  // Department 8 names a parent, 99, that is not held, so 99 gets no entry in the tree.
  expect(getSubdepartments(before)).toEqual({ 3: [5], 5: [], 8: [] });
  expect(getParentDepartments(before)).toEqual({ 5: [3] });
  // Both 5 and 8 are called Motion, and the lookup gives 8.
  expect(getDepartmentsByName(before).Motion?.id).toBe(8);

  const payload = { ...design, name: 'Art' };
  const after = {
    departments: departments(before.departments, { type: UPDATE_DEPARTMENT_SUCCESS, payload }),
  };
  // Without this check the next one could pass merely because the state had not changed.
  expect(after.departments).not.toBe(before.departments);
  expect(getSubdepartments(after)).toBe(getSubdepartments(before));
});
