import { createSelector } from 'reselect';
import type { EnrichedPerson } from '@/libs/types/person';
import { sortByName } from '../../lib/itemSort';
import { filterAndKeyBy, keyBy } from '../../lib/keyBy';
import { personTaskable } from '../../lib/rights';
import { getUser } from '../../selectors/currentUser/getUser';
import { SAME_WHILE_EQUAL } from '../../selectors/lib/sameWhileEqual';
import { getPeople } from '../../selectors/people/people';
import type { ReduxState } from '../../state/reduxState';
import { getSearchFilteredPeople } from './people';

// The search reads the people of this folder, so its selector is looked up at each call.
const selectSearchFiltered = (state: ReduxState): EnrichedPerson[] =>
  getSearchFilteredPeople(state);

// Sorting takes longer than all the rest, so it is done again only when a name changes.
const selectNames = createSelector(
  [getPeople],
  (people) => people.map(({ name }) => name),
  SAME_WHILE_EQUAL,
);
const selectOrder = createSelector([selectNames], (names) =>
  sortByName(
    names.map((name, index) => ({ name, index })),
    'name',
  ).map(({ index }) => index),
);

/** By name, without those whom the user's department filter hides. */
export const getDepartmentFilteredActivePeople = createSelector(
  [getPeople, selectOrder, getUser],
  (people, order, { department_filter_all: visible }) => {
    const departments = new Set(visible);
    return order
      .flatMap((index) => people[index] ?? [])
      .filter(
        ({ active, department_id }) =>
          active && (departments.size === 0 || departments.has(department_id)),
      );
  },
  SAME_WHILE_EQUAL,
);

export const getSearchFilteredActivePeople = createSelector([selectSearchFiltered], (people) =>
  people.filter(({ active }) => active),
);

export const getSearchFilteredActivePeopleMap = createSelector(
  [getSearchFilteredActivePeople],
  (people) => keyBy(people, 'people_id'),
);

export const getSearchFilteredActivePeopleWithEmailMap = createSelector(
  [selectSearchFiltered],
  (people) => filterAndKeyBy(people, 'people_id', ({ active, email }) => Boolean(active && email)),
);

/** Those for whom the user may log time, on some project at least. */
export const getLoggableSearchFilteredActivePeople = createSelector(
  [getUser, getSearchFilteredActivePeople],
  (user, people) => people.filter((person) => personTaskable(person, user, true)),
  SAME_WHILE_EQUAL,
);
