import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { RawLoggedTime } from '@/libs/types/loggedTime';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import * as analytics from '../../lib/analytics';
import { emptySessionCaches } from '../../lib/request/sessionCaches';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { LOGGED_TIME_CREATED, LOGGED_TIME_LOAD_FINISH } from './actionTypes';
import { formatForRequest } from './formatForRequest';
import {
  ensureLoggedHoursLoaded,
  fetchLoggedTime,
  fetchLoggedTimesWithDates,
} from './loadLoggedTimes';
import {
  bulkCreateLoggedTimes,
  createLoggedTime,
  deleteLoggedTime,
  undoBulkCreateLoggedTimes,
} from './loggedTimes';

const DATE = '2024-03-13';
const entry = (logged_time_id: string, rest: Partial<RawLoggedTime> = {}): RawLoggedTime => ({
  logged_time_id,
  people_id: 4,
  project_id: 1,
  phase_id: 0,
  task_name: 'Draw',
  billable: 1,
  date: DATE,
  hours: 1,
  ...rest,
});
const { logged_time_id: _id, ...NEW_ENTRY } = entry('');

let store: TestStore;
let answer: (call: RecordedCall) => FakeReply | Promise<FakeReply>;
let calls: RecordedCall[];

beforeAll(initializeTestConfig);
beforeEach(() => {
  emptySessionCaches();
  store = createSignedInStore({ currentUser: { account_id: 104 } });
  answer = () => ({ json: [entry('a')] });
  calls = fakeFetch((call) => answer(call));
  vi.spyOn(logger, 'error').mockReturnValue();
});

const sent = () =>
  calls.map(({ method, url, body }) => [
    method,
    url.split('/v3/')[1],
    ...(body ? [JSON.parse(String(body))] : []),
  ]);
const getStored = () => store.getState().loggedTimes.loggedTimes;
const storeEntries = (...loggedTimes: RawLoggedTime[]) =>
  store.dispatch({ type: LOGGED_TIME_LOAD_FINISH, loggedTimes });

test('a request names the task by its id or else by its text, and tells no more than asked', () => {
  expect(formatForRequest({ ...entry('a'), task_meta_id: 12 })).toEqual({
    logged_time_id: 'a',
    people_id: 4,
    project_id: 1,
    phase_id: 0,
    date: DATE,
    hours: 1,
    task_meta_id: 12,
  });
  expect(formatForRequest({ task_meta_id: 0 })).toEqual({ task_name: '' });
});

test.each([
  [{ hours: 2, task_id: 42 }, 'Logged Suggested Task'],
  [{ hours: 2 }, 'Logged New Task'],
  [{ hours: 0, task_id: 42 }, 'Removed Suggested Task'],
])('saving %o as a new entry takes the place of the suggestion', async (fields, event) => {
  const trackEvent = vi.spyOn(analytics, 'trackEvent').mockReturnValue();
  const suggestion = { ...NEW_ENTRY, ...fields, logged_time_id: 'ref-42.4.2024-03-13' };
  const action = await store.dispatch(createLoggedTime(suggestion));
  expect(action).toMatchObject({
    type: LOGGED_TIME_CREATED,
    loggedTime: { logged_time_id: 'a', replacesTempId: 'ref-42.4.2024-03-13' },
  });
  expect(sent()).toEqual([
    ['POST', 'logged-time', [formatForRequest({ ...NEW_ENTRY, ...fields })]],
  ]);
  expect(getStored().a).toMatchObject({ data_type: 'full', replacesTempId: 'ref-42.4.2024-03-13' });
  expect(trackEvent.mock.calls.map(([name]) => name)).toEqual([event]);
});

test('other writes and their addresses', async () => {
  const { dispatch } = store;
  await dispatch(createLoggedTime(entry('a'), null, true));
  answer = () => ({ json: [entry('b'), entry('c')] });
  await dispatch(bulkCreateLoggedTimes([NEW_ENTRY, NEW_ENTRY], ['ref-1', 'ref-2']));
  expect(getStored().c).toMatchObject({ replacesTempId: 'ref-2', _animateEntrance: true });
  answer = () => ({ status: 204 });
  await dispatch(undoBulkCreateLoggedTimes(['b', 'c']));
  await dispatch(deleteLoggedTime(entry('a', { task_id: null })));
  expect(sent().map(([method, path]) => `${method} ${path}`)).toEqual([
    'PUT logged-time/a?redo=1',
    'POST logged-time',
    'POST logged-time/delete',
    'DELETE logged-time/a?task_id=',
  ]);
  expect(Object.values(getStored()).map(({ data_type }) => data_type)).toEqual(
    Array(3).fill('delete_placeholder'),
  );
});

test('a refused write rejects and leaves the store as it was', async () => {
  await storeEntries(entry('a'));
  const earlier = store.getState();
  answer = () => ({ status: 422, json: [{ field: 'hours', message: 'Too many' }] });
  const refused = [{ field: 'hours', message: 'Too many' }];
  await expect(store.dispatch(createLoggedTime(entry('a', { hours: 99 })))).rejects.toEqual(
    refused,
  );
  await expect(store.dispatch(deleteLoggedTime(entry('a')))).rejects.toEqual(refused);
  expect(store.getState()).toBe(earlier);
});

test('behind a network’s own page a save fails with what the save met', async () => {
  answer = () => ({ text: '<html>Sign in to this network</html>' });
  await expect(store.dispatch(createLoggedTime(entry('a')))).rejects.toThrow('Sign in');
});

test('everybody’s entries come in batches, and a change in between stays', async () => {
  await storeEntries(entry('old'));
  answer = () => ({ json: Array.from({ length: 1001 }, (_each, index) => entry(`e${index}`)) });
  const sizes = new Set<number>();
  store.subscribe(() => {
    const { size } = sizes.add(Object.keys(getStored()).length);
    if (size !== 2 || getStored().e1000) return;
    const loggedTime = [entry('e1000', { hours: 5 })];
    store.dispatch({ type: LOGGED_TIME_CREATED, loggedTime, isLiveUpdate: true });
  });
  await store.dispatch(fetchLoggedTimesWithDates(new Date(2024, 2, 11), '2024-03-17', true));
  expect(sent()).toEqual([['GET', 'logged-time?start_date=2024-03-11&end_date=2024-03-17']]);
  expect([...sizes]).toEqual([1, 500, 501, 1001]);
  expect(getStored().old).toBeUndefined();
  expect(getStored().e1000).toMatchObject({ hours: 5 });
});

test('a person’s week is loaded once; a rebuild drops only what the service has no more', async () => {
  const { dispatch } = store;
  const load = (rebuild?: boolean) =>
    dispatch(fetchLoggedTime(4, '2024-03-11', '2024-03-17', rebuild));
  await dispatch(fetchLoggedTime(null, '2024-03-11', '2024-03-17', true));
  answer = () => ({ status: 500, json: { message: 'Not now' } });
  await load();
  expect(store.getState().loggedTimes.loadState).toBe('LOAD_FAILED');
  answer = () => ({ json: [entry('a'), entry('b')] });
  await load();
  await load();
  expect(sent()).toEqual(
    Array(2).fill(['GET', 'logged-time?people_id=4&start_date=2024-03-11&end_date=2024-03-17']),
  );

  await storeEntries(
    entry('week-before', { date: '2024-03-08' }),
    entry('colleague', { people_id: 5 }),
  );
  answer = async () => {
    // A timer starts while the load is on its way.
    await dispatch({ type: LOGGED_TIME_CREATED, loggedTime: entry('started') });
    return { json: [entry('a', { hours: 3 })] };
  };
  await load(true);
  expect(getStored()).toMatchObject({
    a: { hours: 3 },
    b: { data_type: 'delete_placeholder' },
    started: { data_type: 'full' },
    colleague: { data_type: 'full' },
    'week-before': { data_type: 'full' },
  });
});

test('an older load that ends last deletes nothing that a newer one has brought', async () => {
  const load = () => store.dispatch(fetchLoggedTime(4, '2024-03-11', '2024-03-17', true));
  const held = promiseWithResolvers<FakeReply>();
  answer = () => held.promise;
  const older = load();
  await vi.waitFor(() => expect(calls).toHaveLength(1));
  answer = () => ({ json: [entry('a'), entry('new')] });
  await load();
  held.resolve({ json: [entry('a')] });
  await older;
  expect(getStored().new).toMatchObject({ data_type: 'full' });
});

test('the sums of days are asked for until they are there', async () => {
  const load = () =>
    store.dispatch(ensureLoggedHoursLoaded({ personId: 4, start: DATE, end: DATE }));
  answer = () => ({ status: 500, json: { message: 'Not now' } });
  await load();
  answer = () => ({ json: [{ date: DATE, hours: '2.5' }] });
  await Promise.all([load(), load()]);
  await load();
  expect(calls).toHaveLength(2);
  expect(store.getState().loggedTimes.loggedHours).toEqual({ [DATE]: 2.5 });
});
