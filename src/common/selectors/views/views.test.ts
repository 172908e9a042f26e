/*
 * Tests the view selectors through their index, against a whole state instead of hand-made parts.
 * stateWith lays user fields, search filters and, when given, a views slice over the state of a
 * fresh test store, and view fills in a saved view from a few values. The tables then run the
 * selectors over roles, names, traces of use and routes.
 */
import { expect, test } from 'vitest';
import { AccountType, MemberAccessLevel } from '@/libs/types/account';
import type { CurrentUser } from '@/libs/types/currentUser';
import type { FilterToken } from '@/libs/types/searchTokens';
import type { View, ViewFilter } from '@/libs/types/view';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import {
  getActiveFilters,
  getActivePage,
  getActiveSortOptions,
  getAllActiveSearchFilters,
  getCurrentView,
  getCurrentViewContainsMeFilter,
  getCurrentViewFilters,
  getIsUniqueViewName,
  getUserHasInteractedWithViews,
  getViewAndFiltersQueryString,
  getViewPathname,
  getViewsIsLoading,
  getViewsList,
  isViewApplied,
} from '.';
import type { ViewsSlice } from './viewsSlice';

const OWNER = { account_id: 1, account_type_id: AccountType.AccountOwner, people_id: 4 };
const MEMBER = { ...OWNER, account_type_id: AccountType.Member };
const ME: ViewFilter = { type: 'me', operator: '', val: [] };
/**
 * Has a key, which getActiveFilters leaves out because it copies only type, val and operator.
 */
const DRAW: FilterToken = { type: 'task', val: 'Draw', operator: '-', key: '0-task-Draw' };

/**
 * rest is spread last, so a test can replace any default, the me filter included.
 */
const view = (id: number, name: string, page: string, rest: Partial<View> = {}): View => ({
  id,
  name,
  personal: false,
  pinned: false,
  filters: [ME],
  settings: { page },
  modified: '',
  lastUsed: null,
  ...rest,
});

const VIEWS = [
  view(7, 'Team Plan', 'schedule-people'),
  view(8, 'Mine', 'log-time', { personal: true }),
  view(9, 'Staff', 'manage-people'),
];

const stateWith = (
  views: ViewsSlice | undefined,
  user: Partial<CurrentUser> = OWNER,
  filters: FilterToken[] = [DRAW],
) => {
  const state = createTestStore().getState();
  // Without views no key is added, which gives the case of a store that lacks the slice.
  return {
    ...state,
    currentUser: { ...state.currentUser, ...user },
    search: { ...state.search, filters },
    ...(views && { views }),
  };
};

test('a store without saved views has none, and none applied', () => {
  const state = stateWith(undefined);
  expect(getViewsList(state)).toEqual([]);
  expect(isViewApplied(state)).toBe(false);
  // toBe compares identity: a new empty array for each call would fail here and would make the
  // selectors built on it run again.
  expect(getCurrentViewFilters(state)).toBe(getCurrentViewFilters({ ...state }));
  expect(getActiveFilters(state)).toEqual([{ type: 'task', val: 'Draw', operator: '-' }]);
  expect(getViewsIsLoading(state)).toBe(false);
  expect(getUserHasInteractedWithViews(state)).toBe(false);
  expect(getViewAndFiltersQueryString(state)).toBe('task=-Draw');
});

test.each([
  ['an owner', OWNER, [7, 8, 9]],
  ['a member', { ...MEMBER, access: MemberAccessLevel.CanViewEveryoneEditNone }, [7, 8]],
  ['a member who sees nobody else', { ...MEMBER, access: 0 }, [8]],
])('%s lists the views that are of use to them', (_who, user, ids) => {
  // View 7 is applied for all three users, though the last of them can't list it.
  const state = stateWith({ views: VIEWS, appliedViewId: 7 }, user);
  expect(getViewsList(state).map(({ id }) => id)).toEqual(ids);
  // A view that isn't listed isn't in force either.
  expect(getCurrentView(state)?.id).toBe(ids.includes(7) ? 7 : undefined);
  // Every view here holds the me filter by default, so the answer depends only on whether view 7
  // is in force.
  expect(getCurrentViewContainsMeFilter(state)).toBe(ids.includes(7));
});

test("the applied view's filters come before the search bar's, and the me filter before all", () => {
  const unnamed = { type: 'task', operator: '|', val: 'Unnamed' };
  const views = { views: [view(7, '', '', { filters: [ME, unnamed] })], appliedViewId: 7 };
  const state = stateWith(views, { ...OWNER, prefs: { me_filter: 1 } });
  const { key: _key, ...draw } = DRAW;
  const active = [ME, { ...unnamed, val: 'No task used' }, draw];
  expect(getActiveFilters(state)).toEqual(active);
  // ME stands twice, once from the user's preference and once from the view, since duplicates
  // aren't removed.
  expect(getAllActiveSearchFilters(state)).toEqual([ME, ...active]);
  expect(getViewAndFiltersQueryString(state)).toBe('view=7&task=-Draw');
  expect(getViewAndFiltersQueryString(stateWith(views, OWNER, []))).toBe('view=7&');
});

// 'Team Plan' is a shared view, so 'TEAM plan' is taken among shared names but free among personal
// ones. The leading space makes another name, because only case is levelled.
test.each([
  ['TEAM plan', false, false],
  ['TEAM plan', true, true],
  [' Team Plan', false, true],
])('whether "%s" (personal: %s) is a new name: %s', (name, personal, isUnique) => {
  expect(getIsUniqueViewName(stateWith({ views: VIEWS }), name, personal)).toBe(isUnique);
});

// The user has account 1, so created_by 1 counts and modified_by 2 doesn't. lastUsed counts
// without a look at the account.
test.each([
  [{ created_by: 1 }, true],
  [{ modified_by: 2 }, false],
  [{ lastUsed: '2024-03-13T09:00:00.000Z' }, true],
])('a view with %o was the user’s doing: %s', (rest, hasInteracted) => {
  const state = stateWith({ views: [view(9, '', 'manage-people', rest)] });
  expect(getUserHasInteractedWithViews(state)).toBe(hasInteracted);
});

const BY_NAME = { sortBy: 'name', sortDir: 'asc', customSort: false };

test.each<[string, Partial<ReduxState['appInfo']>, page: string, sort: object | null]>([
  ['', {}, 'schedule-people', BY_NAME],
  ['', { viewType: 'projects' }, 'project-plan', { sortBy: 'client', sortDir: 'asc' }],
  ['', { viewType: 'projects', logTimeView: true }, 'log-time', BY_NAME],
  ['/log-time', {}, 'log-my-time', BY_NAME],
  ['/people', {}, 'manage-people', null],
  ['/projects', {}, 'manage-projects', null],
  ['/report', { viewType: 'projects' }, 'projects-report', null],
  ['/report', {}, 'people-report', null],
])('at "%s" with %o the page is %s', (pathname, appInfo, page, sort) => {
  // The empty sked_sort_by must give 'name', as BY_NAME expects, while 'client' is taken as it
  // stands and its missing direction becomes 'asc'.
  const prefs = { sked_sort_by: '', sked_custom_sort: 0, sked_projview_sort_by: 'client' } as const;
  const state = stateWith(undefined, { ...OWNER, prefs });
  const at = {
    ...state,
    appInfo: { ...state.appInfo, ...appInfo },
    router: { location: { pathname } },
  };
  expect(getActivePage(at)).toBe(page);
  // A null sort is compared as null. An object needs to match only in the fields it lists, so the
  // project plan's row can leave out customSort.
  expect(getActiveSortOptions(at)).toEqual(sort && expect.objectContaining(sort));
  const expected = pathname || '/';
  // The way back from page to route: both schedules and 'log-time' lead to '/', which stands for
  // the empty pathname.
  expect(getViewPathname({ settings: { page } })).toBe(expected);
});
