import { afterEach, expect, test, vi } from 'vitest';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { SEARCH_SET_FILTERS } from '../../actions/search/actionTypes';
import { withRecords } from '../../lib/recordMap';
import { createSearchedStore } from '../testing/createSearchedStore';
import { OWNER, SMALL_COMPANY } from '../testing/smallCompany';
import type { FilterToken } from '../types';
import { getFilteredEntities } from './filteredEntities';
import { getSearchFilteredPeople, getSearchFilteredPeopleIds } from './people';
import { getSearchFilteredProjectsIds } from './projects';

const SITE: FilterToken = { type: 'project', val: 'Site' };
/** A member who sees nobody else. */
const MEMBER = { account_id: 3, account_type_id: 4, access: 0, people_id: 2 };

const RESULTS = {
  active: true,
  tasks: new Set(['10', '77']),
  timeoffs: new Set(['1']),
  loggedTimes: new Set(['a']),
  people: new Set([1, 2]),
  projects: new Set([1, 3]),
};

const stateWith = (filters: FilterToken[], user = OWNER) => {
  const store = createSearchedStore(SMALL_COMPANY, user);
  store.dispatch({ type: SEARCH_SET_FILTERS, filters });
  return store.getState();
};

const letServiceSearch = (isReady = true) => {
  vi.spyOn(featureFlags, 'isReady', 'get').mockReturnValue(isReady);
  featureFlags.setOverrides({ [FeatureFlag.SearchBeyondLimits]: true });
};

afterEach(() => featureFlags.setOverrides({}));

test('what the service finds counts, as far as the user may see it', () => {
  letServiceSearch();
  const state = { ...stateWith([SITE], MEMBER), searchResults: RESULTS };
  expect(getFilteredEntities(state).task).toBe(RESULTS.tasks);
  expect([...getSearchFilteredPeopleIds(state)]).toEqual([2]);
  expect([...getSearchFilteredProjectsIds(state)]).toEqual([3]);
});

test('while the service has found nothing yet, or for want of filters, everything passes', () => {
  letServiceSearch();
  for (const state of [stateWith([SITE]), { ...stateWith([]), searchResults: RESULTS }]) {
    const { task, timeoff, loggedTime } = getFilteredEntities(state);
    expect([...task, ...timeoff, ...loggedTime].join()).toBe('10,20,30,40,1,2,3,a,b');
    expect(getSearchFilteredPeopleIds(state).size).toBe(4);
    expect(getSearchFilteredProjectsIds(state).size).toBe(3);
  }
});

test('without the flag, a search worker answers if there is one, else the records are searched', () => {
  letServiceSearch(false);
  const state = stateWith([SITE]);
  const withWorker = { ...state, searchResults: RESULTS };
  expect(getFilteredEntities(withWorker).timeoff).toBe(RESULTS.timeoffs);
  expect(getSearchFilteredPeopleIds(withWorker)).toBe(RESULTS.people);
  expect([...getSearchFilteredPeopleIds(state)]).toEqual([1, 2, 3]);
  const idle = { ...state, searchResults: { ...RESULTS, active: false } };
  expect([...getSearchFilteredProjectsIds(idle)]).toEqual([1, 3]);
});

test('the same people stay the same set and list when what they were found by changes', () => {
  const state = stateWith([SITE]);
  const ids = getSearchFilteredPeopleIds(state);
  const people = getSearchFilteredPeople(state);
  expect(people.map(({ name }) => name)).toEqual(['Ána', 'Bob', 'Cyd']);

  const tasks = withRecords(state.tasks.tasks, {});
  const changed = { ...state, tasks: { ...state.tasks, tasks } };
  expect(getSearchFilteredPeopleIds(changed)).toBe(ids);
  expect(getSearchFilteredPeople(changed)).toBe(people);
});

test('without filters, a change of other records leaves what passes as it is', () => {
  const state = stateWith([]);
  const people = { ...state.people, people: withRecords(state.people.people, {}) };
  expect(getFilteredEntities({ ...state, people })).toBe(getFilteredEntities(state));
});
