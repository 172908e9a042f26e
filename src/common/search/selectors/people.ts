/*
 * Works out which people pass the search filters, as a set of ids and as a list of records. The
 * ids come from one of three sources: the search service, cut down to the people the user may see;
 * else the results of a search worker; else a search over the store's own records. The sets keep
 * their identity while their content is equal, so selectors built on them do not run again for
 * nothing.
 */
import { createSelector } from 'reselect';
import type { EnrichedPerson } from '@/libs/types/person';
import { getUser } from '../../selectors/currentUser/getUser';
import { createSelectorWithShallowEqualSetResultCheck } from '../../selectors/lib/createSelectorWithShallowEqualSetResultCheck';
import { SAME_WHILE_EQUAL } from '../../selectors/lib/sameWhileEqual';
import { getPeople } from '../../selectors/people/people';
import { getPeopleListRaw } from '../../selectors/people/peopleSlice';
import { getActiveFilters } from '../../selectors/views/getActiveFilters';
import { getSearchResults } from '../../store/searchResults/searchResults.selectors';
import { forPeople } from '../core';
import { isSearchBeyondLimitsOn } from '../isSearchBeyondLimitsOn';
import { isAllowedToViewPerson } from '../permissions/isAllowedToViewPerson';
import { type SearchedState, selectPeopleContext } from './filterContexts';

/**
 * Depends on the people and the user alone, so a change of tasks or filters does not repeat the
 * permission check.
 */
const selectAccessiblePeopleList = createSelector(
  [getPeopleListRaw, getUser],
  (people, user) => people.filter((person) => isAllowedToViewPerson({ user }, person)),
  SAME_WHILE_EQUAL,
);

const selectAccessiblePeopleIdsSet = createSelector(
  [selectAccessiblePeopleList],
  (people): ReadonlySet<number> => new Set(people.map(({ people_id }) => people_id)),
);

/** The service knows nothing of who may see whom. */
const selectSearchFilteredPeopleIdsFromSearchResolve = createSelectorWithShallowEqualSetResultCheck(
  [getActiveFilters, getSearchResults, selectAccessiblePeopleIdsSet],
  (filters, results, accessible): ReadonlySet<number> =>
    results && filters.length > 0
      ? new Set([...accessible].filter((id) => results.people.has(id)))
      : accessible,
);

/**
 * Null means that there are no results to use, whereas an empty set means that nobody matched. The
 * ids are passed on as they are, without a further permission check.
 */
const selectSearchFilteredPeopleIdsFromSearchWorkerResults =
  createSelectorWithShallowEqualSetResultCheck(
    [getSearchResults],
    (results) => results?.people ?? null,
  );

const selectSearchFilteredPeopleIdsFromSearchCore = createSelectorWithShallowEqualSetResultCheck(
  [selectPeopleContext, selectAccessiblePeopleList, getActiveFilters],
  forPeople,
);

/** The ids of the people that pass the filters and that the user may see. */
export const getSearchFilteredPeopleIds = (state: SearchedState): ReadonlySet<number> => {
  if (isSearchBeyondLimitsOn()) return selectSearchFilteredPeopleIdsFromSearchResolve(state);
  // Only null leads on to the local search. An empty set from the worker is a valid answer and
  // stays.
  return (
    selectSearchFilteredPeopleIdsFromSearchWorkerResults(state) ??
    selectSearchFilteredPeopleIdsFromSearchCore(state)
  );
};

/**
 * The order is that of getPeople, not of the ids, and an id without a record there simply drops
 * out.
 */
export const getSearchFilteredPeople = createSelector(
  [getSearchFilteredPeopleIds, getPeople],
  (ids, people): EnrichedPerson[] => people.filter(({ people_id }) => ids.has(people_id)),
);
