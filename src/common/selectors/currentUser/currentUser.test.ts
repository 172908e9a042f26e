/*
 * Runs the current user's selectors on states taken from a test store, which createState fills
 * with one user, one account and a small department tree. Tests check merged values and also
 * object identity, because a selector that gets the same record back does not recompute what
 * depends on it. getRightLeftHiddenDaysCount is called directly with a plain record, since it
 * takes a user and a week start instead of a state.
 */
import { beforeAll, expect, test } from 'vitest';
import type { Account } from '@/libs/types/account';
import type { CompanyPreferences } from '@/libs/types/companyPreferences';
import type { CurrentUser } from '@/libs/types/currentUser';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createTestStore } from '../../store/testing/createTestStore';
import {
  getCurrencyProps,
  getNotificationPrefs,
  getPrefs,
  getRightLeftHiddenDaysCount,
  getUser,
  selectDatesManager,
} from './index';

beforeAll(initializeTestConfig);

/**
 * Hours by weekday with Sunday first, so the two zeros are the weekend.
 */
const WEEK = [0, 8, 8, 8, 8, 8, 0];
const account: Account = {
  account_id: 12,
  name: 'Ada',
  email: 'ada@acme.io',
  account_type: 7,
  department_filter: [3],
  management_group: { departments: [4], people: [] },
};

const createState = (
  user: Partial<CurrentUser> = {},
  prefs: Partial<CompanyPreferences> = {},
  accounts: Record<number, Account> = { 12: account },
): ReduxState => {
  // Print lies under Design and Paper under Print, so widening by more than one level would also
  // bring in 6.
  const departments = {
    3: { id: 3, name: 'Design', parent_id: null },
    4: { id: 4, name: 'Sales', parent_id: null },
    5: { id: 5, name: 'Print', parent_id: 3 },
    6: { id: 6, name: 'Paper', parent_id: 5 },
  };
  return createTestStore({
    accounts: { accounts, loadState: 'LOADED' },
    companyPrefs: prefs,
    currentUser: { cid: 3, admin_id: 12, account_id: 12, ...user },
    departments: { departments },
  }).getState();
};

test('the merged user lays the user over the company and widens departments by one level', () => {
  const state = createState(
    { timeoff_approvals: true },
    {
      company_name: 'Acme',
      hide_non_wk_days: '1',
      work_days_hours_history: [['2024-01-01', WEEK]],
    },
  );
  // The flag '1' becomes a number, and the hours come from the first history entry because the
  // company has no current ones. Filter [3] gains its child 5 but not its grandchild 6.
  expect(getUser(state)).toMatchObject({
    company_name: 'Acme',
    timeoff_approvals: true,
    appcid: '3-12',
    hide_non_wk_days: 1,
    work_days_hours: WEEK,
    department_filter_all: [3, 5],
    account: { allManagedDepartments: [4], department_filter_all: [3, 5] },
  });
  // The merge spreads the account into a new record, so the widened lists must not turn up on the
  // original.
  expect(account).not.toHaveProperty('department_filter_all');
});

test('a user without an account has no department lists', () => {
  const user = getUser(createState({}, {}, {}));
  expect(user.account).toBeUndefined();
  expect(user.department_filter_all).toBeUndefined();
});

test('a change of somebody else’s account makes no new user', () => {
  const state = createState();
  const accounts = { 12: account, 13: { ...account, account_id: 13 } };
  // Only the entry for id 12 is an input of getUser, and it is the same object in both maps, so
  // the memoized user survives the new map around it.
  expect(getUser({ ...state, accounts: { accounts, loadState: 'LOADED' } })).toBe(getUser(state));
});

test('preferences are a copy with numeric ids; an unsound manual order is left out', () => {
  const stored = { sked_view: 1, people_order: { 7: 0 } };
  const read = (custom_priority: object) =>
    getPrefs(createState({ prefs: { ...stored, custom_priority } as CurrentUser['prefs'] }));
  expect(read({ 0: ['7', 8] })).toEqual({ ...stored, custom_priority: { 0: [7, 8] } });
  // One place whose value is not a list drops custom_priority as a whole, while the other
  // preferences stay.
  expect(read({ 0: 7 })).toEqual(stored);
  expect(read({}).people_order).not.toBe(stored.people_order);
});

test('a user whose record has no preferences has an empty map of them', () => {
  const state = createState();
  // The key is taken off the finished state, so that the selectors have to fall back to NO_PREFS.
  const { prefs: _, ...currentUser } = state.currentUser;
  const without = { ...state, currentUser: currentUser as CurrentUser };
  expect(getPrefs(without)).toEqual({});
  expect(getUser(without).prefs).toEqual({});
  expect(getNotificationPrefs(without).myTasks).toBe(true);
});

test('only a zero in whatever form switches a notification off', () => {
  // The approvals preference is missing here and therefore counts as on; teamTimeoffs is on
  // whatever is stored.
  const prefs = { notif_my_tasks: '0', notif_all_tasks: false, notif_timeoffs: 0 };
  expect(getNotificationPrefs(createState({ prefs }))).toEqual({
    myTasks: false,
    allTasks: false,
    timeoffs: false,
    teamTimeoffs: true,
    timeoffApprovals: true,
  });
});

test.each([
  ['en-US', { prefix: '€', currency: 'EUR' }],
  ['de-DE', { suffix: '€', currency: 'EUR' }],
])('in %s the currency is shown as %o', (locale, expected) => {
  const state = createState({ locale }, { currency: 'EUR', currency_symbol: '€' });
  expect(getCurrencyProps(state)).toEqual(expected);
});

const OFF = [0, 0, 0, 0, 0, 0, 0];

type Hours = { work_days_hours?: number[]; history?: number[][]; hide_non_wk_days?: number };

// WEEK from Sunday is 0,8,8,8,8,8,0, one day off at each end; from Monday it is 8,8,8,8,8,0,0, so
// none on the left and two on the right. Across several weeks the smallest count wins: one worked
// Saturday brings the right side to 0. A week of zeros counts 7 and an empty list gives Infinity,
// and both end as nothing hidden.
test.each<[what: string, hours: Hours, mondayStart: boolean, hidden: [number, number]]>([
  ['a week that starts on Sunday', { work_days_hours: WEEK }, false, [1, 1]],
  ['a week that starts on Monday', { work_days_hours: WEEK }, true, [0, 2]],
  ['Saturdays that were once worked', { history: [WEEK, [0, 8, 8, 8, 8, 8, 8]] }, false, [1, 0]],
  ['a history beside the current hours', { work_days_hours: OFF, history: [WEEK] }, false, [1, 1]],
  ['no work day at all', { work_days_hours: OFF }, false, [0, 0]],
  ['no hours', {}, false, [0, 0]],
  ['days that are not hidden', { work_days_hours: WEEK, hide_non_wk_days: 0 }, false, [0, 0]],
])('%s hides its days off', (_what, { history, ...user }, mondayStart, [left, right]) => {
  const work_days_hours_history = history?.map((hours): [string, number[]] => [
    '2024-01-01',
    hours,
  ]);
  // The flag stands before the spread, so a row can switch hiding off with its own 0.
  expect(
    getRightLeftHiddenDaysCount(
      { hide_non_wk_days: 1, ...user, work_days_hours_history },
      mondayStart,
    ),
  ).toEqual({ leftHiddenDays: left, rightHiddenDays: right });
});

test('the dates manager is a new one only for another week start or other hidden days', () => {
  const state = createState({}, { start_work_week: 1, work_days_hours: WEEK, hide_non_wk_days: 1 });
  const dates = selectDatesManager(state);
  expect(dates.serialize()).toEqual({ mondayStart: true, leftHiddenDays: 0, rightHiddenDays: 2 });
  // Another name makes a new merged user, but the week start and the two counts stay equal, so the
  // dates manager must be the same object.
  const renamed = { ...state, currentUser: { ...state.currentUser, name: 'Eve' } };
  expect(getUser(renamed)).not.toBe(getUser(state));
  expect(selectDatesManager(renamed)).toBe(dates);
});
