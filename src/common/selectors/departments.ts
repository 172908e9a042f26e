import { deepEqual } from 'fast-equals';
import { createSelector } from 'reselect';
import { keyBy } from '../lib/keyBy';
import type { ReduxState } from '../state/reduxState';

type IdLists = Record<number, number[]>;

export const getDepartments = (state: Pick<ReduxState, 'departments'>) =>
  state.departments.departments;

/** Of two departments with one name, the one with the higher id. */
export const getDepartmentsByName = createSelector([getDepartments], (departments) =>
  keyBy(Object.values(departments), 'name'),
);

/** The direct sub-departments of every department; the same lists until the tree changes. */
export const getSubdepartments = createSelector(
  [getDepartments],
  (departments) => {
    const subdepartments: IdLists = {};
    for (const { id, parent_id } of Object.values(departments)) {
      subdepartments[id] ??= [];
      if (!parent_id || !departments[parent_id]) continue;
      subdepartments[parent_id] ??= [];
      subdepartments[parent_id].push(id);
    }
    return subdepartments;
  },
  { memoizeOptions: { resultEqualityCheck: deepEqual } },
);

/** The parent of each sub-department, as a list. */
export const getParentDepartments = createSelector([getSubdepartments], (subdepartments) => {
  const parents: IdLists = {};
  for (const [parent, ids] of Object.entries(subdepartments)) {
    for (const id of ids) parents[id] = [Number(parent)];
  }
  return parents;
});

/** The departments, each with its direct sub-departments behind it. */
export const withSubdepartments = (
  departments: readonly number[] | null | undefined,
  subdepartments: IdLists,
): number[] => (departments ?? []).flatMap((id) => [id, ...(subdepartments[id] ?? [])]);
