/*
 * Checks the user reducer from its start state through fetched users, shared links and company
 * changes, and then how older forms of preferences are converted. The page address is faked
 * through a stubbed window, since the start state depends on it. The toBe checks prove more than
 * equal contents: an action without effect has to hand back the same object.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { sanitizeUserPrefs } from '../actions/currentUser/sanitizeUserPrefs';
import { initializeTestConfig } from '../lib/request/testing/initializeTestConfig';
import currentUser, { getDefaultState } from './currentUser';

beforeAll(initializeTestConfig);

const openPage = (pathname: string, search = '') =>
  vi.stubGlobal('window', { location: { pathname, search } });

// Only a digit after sz= counts, so 'x' gives no zoom, and a page that is no shared link ignores
// the 3.
test.each([
  ['/share/token', '?sz=3', { shared_link_view: true, prefs: { sked_zoom: 3 } }],
  ['/share/token', '?sz=x', { shared_link_view: true, prefs: {} }],
  ['/', '?sz=3', { shared_link_view: false, prefs: {} }],
])('the page %s%s starts as %o', (pathname, search, expected) => {
  openPage(pathname, search);
  expect(getDefaultState()).toEqual({
    ...expected,
    savedSearches: {},
    companySso: {},
    accountLoaded: false,
    myCompanies: { companies: [] },
    locale: 'en-US',
  });
});

test('a fetched user keeps the stored preferences that it lacks, and the open view', () => {
  const state = { ...getDefaultState(), prefs: { sked_view: 1, people_order: { 7: 0 } } };
  const user = { name: 'Ada', prefs: { sked_view: 2, sked_view_type: 'projects' as const } };
  const fetched = currentUser(state, { type: 'FETCH_USER_SUCCESS', user });
  expect(fetched).toMatchObject({ name: 'Ada', prefs: { sked_view: 2, people_order: { 7: 0 } } });
  expect(fetched.prefs.sked_view_type).toBeUndefined();
  // This fetch builds a new object with equal contents, so toBe holds only through the deep
  // comparison in the reducer.
  expect(currentUser(fetched, { type: 'FETCH_USER_SUCCESS', user: { name: 'Ada' } })).toBe(fetched);
});

test('a shared link to one project shows the projects', () => {
  openPage('/share/token');
  const user = { shared_link_filters: { project_id: 5 } };
  // Neither the user nor the start state has a view type here, so 'projects' can come only from
  // the single-project rule.
  const { prefs } = currentUser(getDefaultState(), { type: 'UPDATE_USER', user });
  expect(prefs.sked_view_type).toBe('projects');
});

test('a changed company takes its new name, and nothing else, to the user', () => {
  const state = { ...getDefaultState(), company_name: 'Acme' };
  const change = (payload: object) =>
    currentUser(state, { type: 'UPDATE_COMPANY_PREFS_SUCCESS', noRequest: true, payload });
  expect(change({ company_name: 'Beta', timezone: 'Asia/Tokyo' })).toEqual({
    ...state,
    company_name: 'Beta',
  });
  expect(change({ timezone: 'Asia/Tokyo' })).toBe(state);
});

test('preferences in older forms are brought to today’s', () => {
  // The empty list at index 1 goes, and 7 keeps its index 2 as the key.
  expect(
    sanitizeUserPrefs({
      custom_priority: [[3, 5], [], [7]],
      people_order: { 3: 0, 5: 1, 7: 2 },
      projview_people_order: [],
      projview_people_custom_priority: '',
      time_format_24h: 2,
      sked_view: 1,
    }),
  ).toEqual({
    custom_priority: { 0: [3], 2: [7] },
    people_order: { 3: 0, 5: 1, 7: 2 },
    projview_people_order: {},
    projview_people_custom_priority: {},
    time_format_24h: { label: '', value: 2 },
    sked_view: 1,
  });
  // With no people_order given, even the filled list goes.
  expect(sanitizeUserPrefs({ custom_priority: [[3]] }).custom_priority).toEqual({});
});
