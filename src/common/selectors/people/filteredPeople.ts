import { shallowEqual } from 'fast-equals';
import { createSelector } from 'reselect';
import type { EnrichedPerson } from '@/libs/types/person';
import { Rights } from '../../lib/acl/acl';
import { sortByName } from '../../lib/itemSort';
import { filterAndKeyBy, keyBy } from '../../lib/keyBy';
import { getSearchFilteredPeople } from '../../search/selectors/people';
import type { ReduxState } from '../../store/reduxState';
import { getUser } from '../currentUser/getUser';
import { getPeople } from './people';

// The search reads the people of this folder, so its selector is looked up at each call.
const selectSearchFiltered = (state: ReduxState): EnrichedPerson[] =>
  getSearchFilteredPeople(state);

/** A list that comes out the same stays the one it was. */
const KEEP_EQUAL = { memoizeOptions: { resultEqualityCheck: shallowEqual } };

// Sorting takes longer than all the rest, so it is done again only when a name changes.
const selectNames = createSelector(
  [getPeople],
  (people) => people.map(({ name }) => name),
  KEEP_EQUAL,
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
  KEEP_EQUAL,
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

// Whether these hold depends on a project, and there is none yet.
const CONDITIONS_OF_PROJECT = [
  'isLoggedTimeProjectOwner',
  'onLoggedTimeProjectTeam',
  'loggedTimeProjectIsCommon',
];

/** Those for whom the user may log time, on some project at least. */
export const getLoggableSearchFilteredActivePeople = createSelector(
  [getUser, getSearchFilteredActivePeople],
  (user, people) =>
    people.filter((person) =>
      Rights.canCreateLoggedTime(user, { person, ignore: CONDITIONS_OF_PROJECT }),
    ),
  KEEP_EQUAL,
);
