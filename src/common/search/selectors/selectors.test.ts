/*
 * Checks where the filtered ids come from, and that they stay the same objects while nothing
 * relevant changes. Stores of a sample company get their filters through a real dispatch, and
 * search results are laid over the resulting state by hand. The feature flag decides whether those
 * results count as the service's, which are cut to what the user may see, or as a worker's, which
 * are taken as they are.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import type { FilterToken } from '@/libs/types/searchTokens';
import { setFilters } from '../../actions/search/filters';
import { withRecords } from '../../lib/records/recordMap';
import { createCompanyStore } from '../../store/testing/createCompanyStore';
import { getFilteredEntities } from './filteredEntities';
import { getSearchFilteredPeople, getSearchFilteredPeopleIds } from './people';
import { getSearchFilteredProjectsIds } from './projects';

/**
 * Searching the store's own records for this gives people 1, 2, 3, 4 and 7 and project 4.
 */
const BRAND: FilterToken = { type: 'project', val: 'Brand refresh' };

/**
 * The people and projects differ from what the local search finds for BRAND, so each expectation
 * shows which source has answered.
 */
const RESULTS = {
  active: true,
  tasks: new Set(['1001', '9999']),
  timeoffs: new Set(['501']),
  loggedTimes: new Set(['lt1']),
  people: new Set([1, 8]),
  projects: new Set([1, 2]),
};

const stateWith = (filters: FilterToken[], user = 'Olivia') => {
  const store = createCompanyStore(user);
  store.dispatch(setFilters(filters));
  return store.getState();
};

/**
 * An override alone does not switch the service on: with isReady false the flag counts as off,
 * which is how the test without the flag uses this.
 */
const letServiceSearch = (isReady = true) => {
  vi.spyOn(featureFlags, 'isReady', 'get').mockReturnValue(isReady);
  featureFlags.setOverrides({ [FeatureFlag.SearchBeyondLimits]: true });
};

// The overrides sit in a shared object and would otherwise carry over into the next test.
afterEach(() => featureFlags.setOverrides({}));

test('what the service finds counts, as far as the user may see it', () => {
  letServiceSearch();
  // Ines may see nobody else, and only her own projects.
  const state = { ...stateWith([BRAND], 'Ines'), searchResults: RESULTS };
  // The tasks come back as the very same set, while people and projects are cut to what Ines may
  // see: {1, 8} becomes 8, and {1, 2} becomes 1.
  expect(getFilteredEntities(state).task).toBe(RESULTS.tasks);
  expect([...getSearchFilteredPeopleIds(state)]).toEqual([8]);
  expect([...getSearchFilteredProjectsIds(state)]).toEqual([1]);
});

test('while the service has found nothing yet, or for want of filters, everything passes', () => {
  letServiceSearch();
  // The first state has a filter but no results, the second has results but no filter. Either way
  // the service's answer is not applied.
  for (const state of [stateWith([BRAND]), { ...stateWith([]), searchResults: RESULTS }]) {
    const { task, timeoff, loggedTime } = getFilteredEntities(state);
    expect([...task]).toEqual(Object.keys(state.tasks.tasks));
    expect([...timeoff]).toEqual(Object.keys(state.timeoffs.timeoffs));
    expect([...loggedTime]).toEqual(Object.keys(state.loggedTimes.loggedTimes));
    expect(getSearchFilteredPeopleIds(state).size).toBe(10);
    expect(getSearchFilteredProjectsIds(state).size).toBe(7);
  }
});

test('without the flag, a search worker answers if there is one, else the records are searched', () => {
  letServiceSearch(false);
  const state = stateWith([BRAND]);
  const withWorker = { ...state, searchResults: RESULTS };
  expect(getFilteredEntities(withWorker).timeoff).toBe(RESULTS.timeoffs);
  // Being the same object shows that a worker's set is neither copied nor reduced.
  expect(getSearchFilteredPeopleIds(withWorker)).toBe(RESULTS.people);
  expect([...getSearchFilteredPeopleIds(state)]).toEqual([1, 2, 3, 4, 7]);
  // Results marked inactive are passed over, so the local search answers with project 4 instead of
  // the worker's 1 and 2.
  const idle = { ...state, searchResults: { ...RESULTS, active: false } };
  expect([...getSearchFilteredProjectsIds(idle)]).toEqual([4]);
});

test('the same people stay the same set and list when what they were found by changes', () => {
  const state = stateWith([BRAND]);
  const ids = getSearchFilteredPeopleIds(state);
  const people = getSearchFilteredPeople(state);
  expect(people.map(({ people_id }) => people_id)).toEqual([1, 2, 3, 4, 7]);

  const tasks = withRecords(state.tasks.tasks, {});
  // The tasks slice is a new object with the same records in it, so the search has to run again.
  // That it still returns the old set and list is what keeps dependent selectors quiet.
  const changed = { ...state, tasks: { ...state.tasks, tasks } };
  expect(getSearchFilteredPeopleIds(changed)).toBe(ids);
  expect(getSearchFilteredPeople(changed)).toBe(people);
});

test('without filters, a change of other records leaves what passes as it is', () => {
  const state = stateWith([]);
  const people = { ...state.people, people: withRecords(state.people.people, {}) };
  // Compares by identity: an equal but newly built result would fail here.
  expect(getFilteredEntities({ ...state, people })).toBe(getFilteredEntities(state));
});
