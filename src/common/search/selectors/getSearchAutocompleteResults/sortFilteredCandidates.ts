/*
 * Puts the candidates of a category in the order in which they are shown. People, projects and
 * time off are split into active and archived, each part sorted by normalized name; truncation
 * relies on the active ones coming first. Other names are sorted in upper case.
 */
import { getOrderedDepartments } from './departmentTree';
import { sortByText, sortByUpperCaseName } from './sortByText';
import type { Candidate, FilterableKey } from './types';

const getNormalizedVal = ({ normalizedVal }: Candidate) => normalizedVal;

export const sortFilteredCandidates = (
  key: FilterableKey,
  candidates: Candidate[],
  subDepartments = false,
): Candidate[] => {
  switch (key) {
    case 'people':
    case 'projects':
    case 'timeoffs':
      return [
        ...sortByText(
          candidates.filter(({ isActive }) => isActive),
          getNormalizedVal,
        ),
        ...sortByText(
          candidates.filter(({ isActive }) => !isActive),
          getNormalizedVal,
        ),
      ];
    case 'taskStatuses':
    case 'projectStatuses':
      // Statuses keep their given order, and the same array is returned.
      return candidates;
    case 'departments':
      return subDepartments ? getOrderedDepartments(candidates) : sortByUpperCaseName(candidates);
    default:
      return sortByUpperCaseName(candidates);
  }
};
