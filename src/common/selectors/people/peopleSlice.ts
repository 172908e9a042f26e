/*
 * Reads people and accounts straight from the store and derives lists and groups of the raw
 * records. The plain functions hand out the store's own objects; the derived results are memoized
 * and keep their identity until the map beneath them changes.
 */
import { createSelector } from 'reselect';
import type { Person } from '@/libs/types/person';
import { filterAndKeyBy } from '../../lib/keyBy';
import { getRecords } from '../../lib/records/recordMap';
import type { ReduxState } from '../../state/reduxState';
import { getParentDepartments } from '../departments';
import { selectIsSearchContextLoaded } from '../searchSlice';

type PeoplePart = Pick<ReduxState, 'people'>;

export const getPeopleMapRaw = (state: PeoplePart) => state.people.people;

export const getAccounts = (state: Pick<ReduxState, 'accounts'>) => state.accounts.accounts;

export const getHavePeopleBeenLoaded = (state: PeoplePart) => state.people.loadState === 'LOADED';

export const getHavePeopleWithContextBeenLoaded = (state: Pick<ReduxState, 'people' | 'search'>) =>
  selectIsSearchContextLoaded(state) && getHavePeopleBeenLoaded(state);

/** In ascending id, as the store holds them. */
export const getPeopleListRaw = createSelector([getPeopleMapRaw], (people) => getRecords(people));

export const selectPersonById = (state: PeoplePart, id: number): Person | undefined =>
  state.people.people[id];

/**
 * An inactive person is left out, and so is one whose email is empty or missing.
 */
export const getActivePeopleWithEmailMap = createSelector([getPeopleListRaw], (people) =>
  filterAndKeyBy(people, 'people_id', ({ active, email }) => Boolean(active && email)),
);

/** A person stands under its department and under that department's parent. */
export const groupByDepartment = (
  people: readonly Person[],
  parents: Record<number, number[]>,
): Record<number, Person[]> => {
  const byDepartment: Record<number, Person[]> = {};
  for (const person of people) {
    const { department_id } = person;
    // Without a department, or with id 0, a person stands in no group.
    if (!department_id) continue;
    // With parents { 5: [2] }, a person of department 5 is pushed to groups 5 and 2, as the same
    // object. Higher levels count only as far as the list in parents names them.
    for (const id of [department_id, ...(parents[department_id] ?? [])]) {
      byDepartment[id] ??= [];
      byDepartment[id].push(person);
    }
  }
  return byDepartment;
};

export const getPeopleByDepartment = createSelector(
  [getPeopleListRaw, getParentDepartments],
  groupByDepartment,
);
