/*
 * Checks how the current user is signed in, fetched and changed, and how preferences are saved, on
 * a signed-in store with a fake service. The tests look at three results: what the store holds,
 * which requests went out and which clock the page uses. The clock is read through its own module
 * and not from the store.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { AccountEntryAccount, AccountEntryCompany } from '@/libs/types/accountEntry';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getTimeFormat, setUserTimeFormatPref } from '../../lib/time/timeFormatPreference';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { changeAccountOwner } from './company';
import { updateMultiUserPrefs, updateUserPref } from './preferences';
import { fetchUser, setUserFromAccountData, updateUserTimezone } from './user';

beforeAll(initializeTestConfig);
// Replaces the logger's methods with silent ones; the test of older preferences also reads what
// `warn` was called with.
beforeEach(() => {
  vi.spyOn(logger, 'warn').mockReturnValue();
  vi.spyOn(logger, 'identify').mockReturnValue();
});

/**
 * A signed-in user of company 3; the given fields come last, so they win over that default.
 */
const createStoreOf = (user = {}) => createSignedInStore({ currentUser: { cid: 3, ...user } });

/**
 * Turns a recorded call into one short line, such as 'POST user-prefs {"time_format_24h":1}'. The
 * host and, where present, the `svc/api3/v3/` part are cut off, and a missing body leaves no
 * trailing space.
 */
const describe = ({ method, url, body }: RecordedCall) =>
  [method, url.replace(/^.*?\.\w+\/(svc\/api3\/v3\/)?/, ''), body].filter(Boolean).join(' ');

const account: AccountEntryAccount = {
  id: 12,
  name: 'Ada',
  email: 'ada@acme.io',
  account_type_id: 4,
  department_filter: null,
  login_method: 2,
  access: 3,
};
const company: AccountEntryCompany = {
  company_id: 3,
  company_name: 'Acme',
  company_prefs: { timeoff_approvals: '0' },
  sso_required: null,
  uuid: 'company-uuid',
  domains: null,
  project_count: 1,
  people_count: 1,
  accounts: { list: [] },
};

test('signing in stores the account of the chosen company, and sets the user’s clock', async () => {
  const { dispatch, getState } = createStoreOf();
  await dispatch(setUserFromAccountData({ account, company, prefs: { time_format_24h: 2 } }));
  // Several values change on their way in: type 4 gains the name 'Member', the text '0' becomes
  // false, null domains become an empty list, and the clock's 2 is wrapped with a label.
  expect(getState().currentUser).toMatchObject({
    account,
    accountLoaded: true,
    account_id: 12,
    admin_id: 12,
    account_tid: 4,
    account_type_name: 'Member',
    people_id: null,
    cid: 3,
    company_name: 'Acme',
    timeoff_approvals: false,
    domains: [],
    prefs: { time_format_24h: { label: '', value: 2 } },
  });
  expect(getTimeFormat()).toBe('24');
});

test('preferences that could not be fetched leave the stored ones and the clock as they are', async () => {
  const prefs = { projview_people_order: { 5: { 7: 0 } }, sked_view: 1 };
  const { dispatch, getState } = createStoreOf({ prefs });
  setUserTimeFormatPref({ label: '24-hour', value: 2 });
  // Empty preferences stand for the failed fetch. They must not wipe the stored ones or reset the
  // clock, which was set to 24 hours just before.
  await dispatch(setUserFromAccountData({ account, company, prefs: {} }));
  expect(getState().currentUser.prefs).toEqual(prefs);
  expect(getTimeFormat()).toBe('24');
});

/**
 * The user is put together from three answers, picked by address; any other address gets the
 * account. Some ids come as text, '7' and '40', and are expected in the store as numbers.
 */
const answerUser = ({ url }: RecordedCall): FakeReply => {
  if (url.includes('me-api'))
    return { json: { admin_id: 12, cid: 3, account_tid: '7', access: 1 } };
  if (url.includes('user-prefs')) return { json: { prefs: { sked_view: 2 } } };
  return { json: { account_id: 12, account_type: 7, name: 'Ada', people_id: '40' } };
};

// Both cases expect the same account request. On a page that knows no user, the 12 in its address
// has to come from the `me-api` answer first.
test.each([
  ['a page that knows no user yet', {}],
  ['a page that knows its user', { admin_id: 12 }],
])('%s fetches the user', async (_what, known) => {
  const { dispatch, getState } = createStoreOf(known);
  const calls = fakeFetch(answerUser);
  await dispatch(fetchUser());
  // Looks for this one request among several, whatever their order.
  expect(calls.map(describe)).toContain(
    'GET accounts/12?expand=sso_email%2Csso_type%2Caccepted%2Cpeople_id',
  );
  expect(getState().currentUser).toMatchObject({
    accountLoaded: true,
    account_id: 12,
    admin_id: 12,
    account_type_id: 7,
    account_tid: 7,
    people_id: 40,
    login_method: null,
    prefs: { sked_view: 2 },
  });
});

test('a user who can’t be fetched is not stored', async () => {
  const { dispatch, getState } = createStoreOf();
  // Only the account request fails. The other answers arrive, and still the user must not count as
  // loaded.
  fakeFetch((call) => (call.url.includes('accounts/') ? { status: 500 } : answerUser(call)));
  await expect(dispatch(fetchUser())).rejects.toBeDefined();
  expect(getState().currentUser.accountLoaded).toBe(false);
});

test('the choice of the clock is stored whole, applied at once and sent as its value', async () => {
  const { dispatch, getState } = createStoreOf();
  const calls = fakeFetch(() => ({ status: 204 }));
  const time_format_24h = { label: '12-hour', value: 1 };
  const saved = dispatch(updateUserPref('time_format_24h', time_format_24h));
  // Read before the save is awaited: the store and the clock change without waiting for the
  // service.
  expect(getState().currentUser.prefs).toEqual({ time_format_24h });
  expect(getTimeFormat({ time_format_24h: 1 })).toBe('12');
  await saved;
  await dispatch(updateMultiUserPrefs({ time_format_24h }));
  // Both ways of saving send the bare 1, though the store keeps the label with it.
  expect(calls.map(describe)).toEqual(Array(2).fill('POST user-prefs {"time_format_24h":1}'));
});

test('a refused preference rejects and stays in the store', async () => {
  const { dispatch, getState } = createStoreOf();
  fakeFetch(() => ({ status: 500, json: { message: 'No' } }));
  await expect(dispatch(updateUserPref('sked_view', 2))).rejects.toThrow('No');
  // The new value was stored before the request and is not taken back when that fails, unlike a
  // refused time zone, which never reaches the store.
  expect(getState().currentUser.prefs.sked_view).toBe(2);
});

test('several preferences go out together, older ones each on its own', async () => {
  const { dispatch, getState } = createStoreOf();
  const calls = fakeFetch(() => ({ status: 204 }));
  // `tour` is not in `V3_PREFS`, so it goes out in an older request of its own and is logged,
  // while the other two share one request.
  const prefs = { sked_sort_by: 'name', sked_view: 1, tour: 'done' };
  await dispatch(updateMultiUserPrefs(prefs));
  expect(getState().currentUser.prefs).toEqual(prefs);
  expect(calls.map(describe)).toEqual([
    'POST user-prefs {"sked_sort_by":"name","sked_view":1}',
    'GET setUserPrefs?ajax=1&pref=tour&val=done',
  ]);
  expect(logger.warn).toHaveBeenCalledWith('Unexpected V1 prefs encountered [tour]');
});

test('the viewer of a shared link changes preferences on this page only', async () => {
  const { dispatch, getState } = createStoreOf({ shared_link_view: true });
  const calls = fakeFetch(() => ({ status: 204 }));
  await dispatch(updateMultiUserPrefs({ sked_view: 1 }));
  expect(getState().currentUser.prefs.sked_view).toBe(1);
  // The store has the new view, yet no request went out.
  expect(calls).toEqual([]);
});

test('a refused change reaches the caller and not the store', async () => {
  const { dispatch, getState } = createStoreOf({ admin_id: 12, timezone: 'Asia/Tokyo' });
  const before = getState().currentUser;
  fakeFetch(() => ({ status: 403, json: { message: 'Not yours' } }));
  await expect(dispatch(updateUserTimezone('Europe/Rome'))).rejects.toThrow('Not yours');
  await expect(dispatch(changeAccountOwner(5))).rejects.toThrow(
    'Failed changing account owner: Not yours.',
  );
  // Changing the owner dispatches a start and a failure record, and even so the user stays the
  // very same object.
  expect(getState().currentUser).toBe(before);
});
