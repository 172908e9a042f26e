/*
 * Narrows the people list in two separate ways, by the user's department filter and by the search,
 * and keeps only active people in both. The department way works on a sorted list of indexes, so
 * sorting and hiding are cached apart from the people themselves. The search way builds a record
 * filter from the ids found, and its map feeds the plain list, the people with an email and the
 * loggable people.
 */
import { createSelector } from 'reselect';
import type { EnrichedPerson, Person } from '@/libs/types/person';
import { sortByName } from '../../lib/itemSort';
import { createRecordFilter } from '../../lib/records/createRecordFilter';
import { getRecords } from '../../lib/records/recordMap';
import { personTaskable } from '../../lib/rights';
import { getUser } from '../../selectors/currentUser/getUser';
import { SAME_WHILE_EQUAL } from '../../selectors/lib/sameWhileEqual';
import { getPeople, getPeopleMap } from '../../selectors/people/people';
import { getPeopleListRaw } from '../../selectors/people/peopleSlice';
import { getSearchFilteredPeopleIds } from './people';

// Sorting takes longer than all the rest, so it is done again only when a name changes.
const selectNames = createSelector(
  [getPeopleListRaw],
  (people) => people.map(({ name }) => name),
  SAME_WHILE_EQUAL,
);
/**
 * Holds positions in the raw list, not names: if "Ann" sorts before "Cy", the names ["Cy", "Ann"]
 * give [1, 0]. The index travels with its name through the sort because equal names couldn't be
 * told apart afterwards.
 */
const selectOrder = createSelector([selectNames], (names) =>
  sortByName(
    names.map((name, index) => ({ name, index })),
    'name',
  ).map(({ index }) => index),
);

/**
 * The indexes are later applied to the result of getPeople, which therefore has to keep the order
 * and length of the raw list.
 */
const selectVisibleOrder = createSelector(
  [getPeopleListRaw, selectOrder, getUser],
  (people, order, { department_filter_all: visible }) => {
    const departments = new Set(visible);
    // An empty department filter hides nobody. People without a department count as department 0,
    // so a filled filter shows them only if it holds 0.
    const isVisible = (person: Person | undefined) =>
      person?.active && (departments.size === 0 || departments.has(person.department_id ?? 0));
    return order.filter((index) => isVisible(people[index]));
  },
);

/** By name, without those whom the user's department filter hides. */
export const getDepartmentFilteredActivePeople = createSelector(
  [getPeople, selectVisibleOrder],
  (people, order) => order.map((index) => people[index] as EnrichedPerson),
  SAME_WHILE_EQUAL,
);

/**
 * Builds a new filter function only when the ids found change, so a change of people alone runs
 * through the same function.
 */
const selectFoundActiveFilter = createSelector([getSearchFilteredPeopleIds], (ids) =>
  createRecordFilter(
    ({ active, people_id }: EnrichedPerson) => Boolean(active) && ids.has(people_id),
  ),
);

export const getSearchFilteredActivePeopleMap = createSelector(
  [selectFoundActiveFilter, getPeopleMap],
  (filter, people) => filter(people),
);

export const getSearchFilteredActivePeople = createSelector(
  [getSearchFilteredActivePeopleMap],
  (people) => getRecords(people),
);

/**
 * This filter depends on no state, so it is made once and serves directly as the result function.
 */
export const getSearchFilteredActivePeopleWithEmailMap = createSelector(
  [getSearchFilteredActivePeopleMap],
  createRecordFilter(({ email }: EnrichedPerson) => Boolean(email)),
);

/** Those for whom the user may log time, on some project at least. */
export const getLoggableSearchFilteredActivePeople = createSelector(
  [getUser, getSearchFilteredActivePeople],
  (user, people) => people.filter((person) => personTaskable(person, user, true)),
  SAME_WHILE_EQUAL,
);
