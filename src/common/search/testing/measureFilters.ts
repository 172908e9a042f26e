import { SEARCH_SET_FILTERS } from '../../actions/search/actionTypes';
import { matchFilteredEntity } from '../helpers/matchFilteredEntity';
import { getFilteredEntities } from '../selectors/filteredEntities';
import { getSearchFilteredPeople } from '../selectors/people';
import { getSearchFilteredProjects } from '../selectors/projects';
import type { FilterToken } from '../types';
import { createSearchedStore } from './createSearchedStore';
import { makeLargeCompany } from './makeLargeCompany';

const ROUNDS = 60;
/** Tasks on screen, which is all that is asked for of the tasks. */
const SHOWN_TASKS = 500;

/** Each round searches for something else, as typing does. */
const SEARCHES: Record<string, (round: number) => FilterToken> = {
  'a part of names, rare': (round) => ({ type: 'contains', val: String(100 + round) }),
  'a part of names, frequent': (round) => ({ type: 'contains', val: 'aeiou'[round % 5] ?? '' }),
  'a project': (round) => ({ type: 'project', val: `Harbour Tour ${round}` }),
  'everything but a client': (round) => ({
    type: 'client',
    val: `Hill Shop ${round}`,
    operator: '-',
  }),
};

/** The median time in milliseconds from a new filter to the people, projects and tasks to show. */
export const measureFilters = (): Record<string, number> => {
  const user = { account_id: 1, account_type_id: 1, people_id: 1 };
  const store = createSearchedStore(makeLargeCompany(), user);
  const measure = (filter: FilterToken) => {
    store.dispatch({ type: SEARCH_SET_FILTERS, filters: [filter] });
    const state = store.getState();
    const start = performance.now();
    getSearchFilteredPeople(state);
    getSearchFilteredProjects(state);
    const entities = getFilteredEntities(state);
    for (let id = 1; id <= SHOWN_TASKS; id++) matchFilteredEntity(entities, 'task', id);
    return performance.now() - start;
  };
  return Object.fromEntries(
    Object.entries(SEARCHES).map(([name, getFilter]) => {
      const times = Array.from({ length: ROUNDS }, (_, round) => measure(getFilter(round)));
      return [name, times.toSorted((a, b) => a - b)[ROUNDS / 2] ?? Number.NaN];
    }),
  );
};
