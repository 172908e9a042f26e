import { expect, test } from 'vitest';
import { searchResolveStartAction, searchResultsUpdateAction } from './searchResults.actions';
import { getSearchResults } from './searchResults.selectors';

const ids = new Set<never>();
const results = { tasks: ids, timeoffs: ids, loggedTimes: ids, people: ids, projects: ids };

test('only live results count', () => {
  const live = { ...results, active: true };
  expect(getSearchResults({ searchResults: live })).toBe(live);
  expect(getSearchResults({ searchResults: { ...results, active: false } })).toBeUndefined();
  expect(getSearchResults({})).toBeUndefined();
});

test('an action creator knows the records that it makes', () => {
  const update = searchResultsUpdateAction(results);
  expect(update).toEqual({ type: 'SEARCH_RESULTS_UPDATE', payload: results });
  expect(searchResultsUpdateAction.match(update)).toBe(true);
  expect(searchResolveStartAction.match(update)).toBe(false);
});
