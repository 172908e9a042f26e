/*
 * Orders departments as a tree and supplies parents that a search has missed. The ordering groups
 * departments by parent id, then walks down from the roots and sorts the siblings of each level by
 * name. Parents must be added before the ordering, which reaches a department only through its
 * parent.
 */
import { getOrCreate } from '@/libs/utils/getOrCreate';
import { normalize } from '../../../lib/normalize';
import type { DepartmentsState } from '../../../state/departments';
import { sortByUpperCaseName } from './sortByText';
import type { Candidate } from './types';

type DepartmentCandidate = Pick<Candidate, 'id' | 'parent_id' | 'val'>;

/** Each department before those below it; one whose parent isn't given is left out. */
export const getOrderedDepartments = <Department extends DepartmentCandidate>(
  departments: readonly Department[],
): Department[] => {
  const roots: Department[] = [];
  const children = new Map<number, Department[]>();
  for (const department of departments) {
    const { parent_id } = department;
    const siblings = parent_id ? getOrCreate(children, parent_id, () => []) : roots;
    siblings.push(department);
  }
  // C, b, A2 and A1 (both below A) and A come out as A, A1, A2, b, C. A department without an id
  // ends the descent.
  const flatten = (siblings: readonly Department[]): Department[] =>
    sortByUpperCaseName(siblings).flatMap((department) => [
      department,
      ...flatten((department.id && children.get(department.id)) || []),
    ]);
  return flatten(roots);
};

/** Adds the missing parents, so that a sub-department that was found has its place in the tree. */
export const addParentDepartmentToCandidates = (
  departments: DepartmentsState['departments'],
  filtered: Candidate[],
): Candidate[] => {
  const found = filtered.filter(({ type }) => type === 'department');
  const ids = new Set(found.map(({ id }) => id));
  for (const { parent_id } of found) {
    const parent = parent_id ? departments[parent_id] : undefined;
    // Two sub-departments of one parent add it only once.
    if (!parent || ids.has(parent.id)) continue;
    ids.add(parent.id);
    // Pushes into the caller's own array. The null parent_id makes the added department a root, so
    // the ordering reaches it even if it has a parent itself.
    filtered.push({
      type: 'department',
      id: parent.id,
      val: parent.name,
      normalizedVal: normalize(parent.name),
      parent_id: null,
    });
  }
  return filtered;
};
