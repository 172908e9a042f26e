/*
 * Works out which projects pass the search filters, as a set of ids and as a list of records.
 * Projects are first reduced to those the user may see; the service's results are then intersected
 * with these, and the local search runs over them. Without the service, a worker's results go
 * before the local search. Every set of filtered ids keeps its identity while its content is
 * equal, which spares the selectors that depend on it.
 */
import { createSelector } from 'reselect';
import type { EnrichedProject } from '@/libs/types/project';
import { createRecordFilter } from '../../lib/records/createRecordFilter';
import { getRecords } from '../../lib/records/recordMap';
import { getUser } from '../../selectors/currentUser/getUser';
import { createSelectorWithShallowEqualSetResultCheck } from '../../selectors/lib/createSelectorWithShallowEqualSetResultCheck';
import { SAME_WHILE_EQUAL } from '../../selectors/lib/sameWhileEqual';
import { getPeopleMapRaw } from '../../selectors/people/peopleSlice';
import { getProjects, getProjectsMap } from '../../selectors/projects/projects';
import { getActiveFilters } from '../../selectors/views/getActiveFilters';
import { getSearchResults } from '../../store/searchResults/searchResults.selectors';
import { forProjects } from '../core';
import { isSearchBeyondLimitsOn } from '../isSearchBeyondLimitsOn';
import { isAllowedToViewProject } from '../permissions/isAllowedToViewProject';
import { type SearchedState, selectProjectsContext } from './filterContexts';

/**
 * Permission to view a project depends on the people as well as on the user, so a change in either
 * makes a new filter.
 */
const selectAccessFilter = createSelector([getUser, getPeopleMapRaw], (user, people) =>
  createRecordFilter((project: EnrichedProject) =>
    isAllowedToViewProject({ user, people }, project),
  ),
);

/**
 * The filter works on the map of projects, and only what passes is turned into a list.
 */
const selectAccessibleProjectsList = createSelector(
  [selectAccessFilter, getProjectsMap],
  (filter, projects) => getRecords(filter(projects)),
  SAME_WHILE_EQUAL,
);

/**
 * The set follows the order of the list, and so does the intersection with the service's results.
 */
const selectAccessibleProjectsIdsSet = createSelector(
  [selectAccessibleProjectsList],
  (projects): ReadonlySet<number> => new Set(projects.map(({ project_id }) => project_id)),
);

/** The service knows nothing of who may see what. */
const selectSearchFilteredProjectsIdsFromSearchResolve =
  createSelectorWithShallowEqualSetResultCheck(
    [getActiveFilters, getSearchResults, selectAccessibleProjectsIdsSet],
    (filters, results, accessible): ReadonlySet<number> =>
      results && filters.length > 0
        ? new Set([...accessible].filter((id) => results.projects.has(id)))
        : accessible,
  );

/**
 * Null stands for having no results, as opposed to an empty set, which says that no project
 * matched. No permission check is applied here.
 */
const selectSearchFilteredProjectsIdsFromSearchWorkerResults =
  createSelectorWithShallowEqualSetResultCheck(
    [getSearchResults],
    (results) => results?.projects ?? null,
  );

const selectSearchFilteredProjectsIdsFromSearchCore = createSelectorWithShallowEqualSetResultCheck(
  [selectProjectsContext, selectAccessibleProjectsList, getActiveFilters],
  forProjects,
);

/** The ids of the projects that pass the filters and that the user may see. */
export const getSearchFilteredProjectsIds = (state: SearchedState): ReadonlySet<number> => {
  // With the service switched on, neither of the other two sources is asked, even while it has no
  // results: all accessible projects pass until then.
  if (isSearchBeyondLimitsOn()) return selectSearchFilteredProjectsIdsFromSearchResolve(state);
  return (
    selectSearchFilteredProjectsIdsFromSearchWorkerResults(state) ??
    selectSearchFilteredProjectsIdsFromSearchCore(state)
  );
};

/**
 * Goes through getProjects, so its order is kept and ids unknown to it are left out.
 */
export const getSearchFilteredProjects = createSelector(
  [getSearchFilteredProjectsIds, getProjects],
  (ids, projects): EnrichedProject[] => projects.filter(({ project_id }) => ids.has(project_id)),
);
