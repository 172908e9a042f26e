/*
 * Checks how a fetched user and a saved view set the page's view in the appInfo reducer.
 */
import { beforeAll, expect, test } from 'vitest';
import { initializeTestConfig } from '../lib/request/testing/initializeTestConfig';
import { appInfoReducer, DEFAULT_STATE } from './appInfo';

// The `type` of the default state is read from the configuration, which must therefore exist
// before a test touches that state.
beforeAll(initializeTestConfig);

const fetchedWithView = (sked_view_type?: 'people' | 'projects') =>
  ({ type: 'FETCH_USER_SUCCESS', user: { prefs: { sked_view_type } } }) as const;

test('the first user with preferences decides the view, later ones no more', () => {
  // A user without preferences leaves the state as it was, so the load still counts as open.
  const start = appInfoReducer(undefined, { type: 'FETCH_USER_SUCCESS', user: { name: 'Ada' } });
  expect(start).toEqual({
    type: 'timer',
    logTimeView: false,
    loadState: 'UNLOADED',
    viewType: 'people',
  });
  const loaded = appInfoReducer(start, fetchedWithView('projects'));
  expect(loaded).toMatchObject({ loadState: 'LOADED', viewType: 'projects' });
  // Once loaded, even a different preference returns the same object.
  expect(appInfoReducer(loaded, fetchedWithView('people'))).toBe(loaded);
});

// The dashboard has no entry in the reducer's table, so its row expects the starting values back.
test.each([
  ['log-my-time', 'people', true],
  ['schedule-people', 'people', false],
  ['project-plan', 'projects', false],
  ['dashboard', 'projects', true],
] as const)('a saved view of the page %s shows %s', (page, viewType, logTimeView) => {
  const state = { ...DEFAULT_STATE, viewType: 'projects', logTimeView: true } as const;
  const applied = { type: 'VIEW_APPLIED', view: { settings: { page } } } as const;
  expect(appInfoReducer(state, applied)).toMatchObject({ viewType, logTimeView });
});
