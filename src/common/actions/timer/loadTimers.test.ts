import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import type { Timer } from '@/libs/types/timer';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { tellOfAnswer, tellOfOutage } from '../../lib/request/outages';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { AppThunk } from '../../state/appThunk';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { clearJWT } from '../jwt/actionCreators';
import type { TimerAction } from './actionRecords';
import {
  TIMER_DELETE,
  TIMER_FETCH_BEGIN,
  TIMER_START,
  TIMER_STOP,
  TIMER_UPDATE,
} from './actionTypes';
import { ensureActiveTimerLoaded, ensureTimerLoaded, fetchTimersFromRange } from './loadTimers';
import { reloadTimers } from './reloadTimers';
import { fakeTimeLimits } from './testing/fakeTimeLimits';

const timer = (_id: string, active = true, rest: Partial<Timer> = {}): Timer => ({
  _id,
  active,
  start_timestamp: 1,
  end_timestamp: active ? null : 9,
  ...rest,
});

let store: TestStore;
let calls: RecordedCall[];
/** The service's answers by turn, each with what happens meanwhile. */
let answers: [timers: Timer[], meanwhile?: TimerAction][];

beforeAll(initializeTestConfig);
beforeEach(() => {
  store = createSignedInStore({ currentUser: { account_id: 104 } });
  calls = fakeFetch(() => {
    const [json, meanwhile] = answers.shift() ?? expect.unreachable('one request too many');
    if (meanwhile) store.dispatch(meanwhile);
    return { json };
  });
  vi.spyOn(logger, 'error').mockReturnValue();
});

const getState = () => store.getState().timer;
const queries = () => calls.map(({ url }) => url.split('?')[1]);

test('all timers are loaded once, again by force, and never twice at once', async () => {
  answers = [[[timer('a')]], [[timer('b', false)]]];
  await store.dispatch(ensureTimerLoaded());
  await store.dispatch(ensureTimerLoaded());
  expect(queries()).toEqual(['active=1', 'active=0']);
  expect(getState()).toMatchObject({ loadState: 'LOADED', timers: [{ _id: 'a' }, { _id: 'b' }] });
  store.dispatch({ type: TIMER_FETCH_BEGIN });
  await store.dispatch(ensureTimerLoaded(true));
  expect(calls).toHaveLength(2);
});

test('timers that change during the load stay as the store has them', async () => {
  store.dispatch({ type: TIMER_START, timer: timer('gone') });
  answers = [
    [[timer('a'), timer('gone')], { type: TIMER_DELETE, timerId: 'gone' }],
    [[timer('b', false)], { type: TIMER_START, timer: timer('c') }],
  ];
  await store.dispatch(ensureTimerLoaded(true));
  expect(getState().timers).toEqual([timer('a'), timer('b', false), timer('c')]);
});

test.each<[which: string, load: () => AppThunk<Promise<unknown>>]>([
  ['running', () => ensureActiveTimerLoaded()],
  ['finished', () => fetchTimersFromRange('2024-03-04', '2024-03-10')],
])('a timer that is deleted while the %s ones are added stays deleted', async (_which, load) => {
  store.dispatch({ type: TIMER_START, timer: timer('gone') });
  answers = [[[timer('gone'), timer('a')], { type: TIMER_DELETE, timerId: 'gone' }]];
  await store.dispatch(load());
  expect(getState().timers).toEqual([timer('a')]);
});

test('what became of a timer that the page stopped at the end of the day, the service knows', async () => {
  store.dispatch({ type: TIMER_START, timer: timer('a') });
  const stopped = timer('a', false, { long_running: true });
  answers = [
    [[timer('a')], { type: TIMER_UPDATE, timer: stopped }],
    [[]],
    [[]],
    [[timer('a', false, { end_timestamp: 24 })]],
  ];
  await store.dispatch(ensureTimerLoaded(true));
  expect(getState().timers).toEqual([timer('a', false, { end_timestamp: 24 })]);
});

test('a timer that stops between the two answers is listed once, as finished', async () => {
  answers = [[[timer('a')]], [[timer('a', false)]]];
  await store.dispatch(ensureTimerLoaded());
  expect(getState().timers).toEqual([timer('a', false)]);
});

test('a failed load keeps the timers and lets the next one run', async () => {
  store.dispatch({ type: TIMER_STOP, timerId: 'a', timer: timer('a', false) });
  answers = [];
  await store.dispatch(ensureTimerLoaded(true));
  expect(getState()).toMatchObject({ loadState: 'LOAD_FAILED', timers: [{ _id: 'a' }] });
  answers = [[[]], [[]]];
  await store.dispatch(ensureTimerLoaded());
  expect(getState()).toMatchObject({ loadState: 'LOADED', timers: [] });
});

test.each<[what: string, answer: () => FakeReply | Promise<FakeReply>]>([
  ['a page in its place', () => ({ text: '<h1>Sign in to this network</h1>' })],
  ['none at all', () => new Promise<never>(() => {})],
])('a load whose answer is %s fails and keeps the timers', async (_what, answer) => {
  vi.useFakeTimers();
  fakeTimeLimits();
  store.dispatch({ type: TIMER_START, timer: timer('a') });
  fakeFetch(answer);
  const load = store.dispatch(ensureTimerLoaded(true));
  await vi.runAllTimersAsync();
  await load;
  vi.useRealTimers();
  expect(getState()).toMatchObject({ loadState: 'LOAD_FAILED', timers: [{ _id: 'a' }] });
});

test('while the service stays away, only who waits for what runs has it asked again at once', async () => {
  vi.useFakeTimers();
  tellOfOutage();
  await vi.advanceTimersByTimeAsync(5000);
  calls = fakeFetch(() => ({ status: 502, json: {} }));
  for (const [load, count] of [[ensureActiveTimerLoaded, 1] as const, [reloadTimers, 3] as const]) {
    calls.length = 0;
    const loaded = store.dispatch<Promise<boolean>>(load());
    await vi.advanceTimersByTimeAsync(5000);
    expect(await loaded).toBe(false);
    expect(calls).toHaveLength(count);
  }
  vi.useRealTimers();
  tellOfAnswer();
});

test('the answer to a load of the user before is not the next user’s', async () => {
  answers = [[[timer('a')], clearJWT() as never], [[]]];
  await store.dispatch(ensureActiveTimerLoaded());
  expect(getState()).toMatchObject({ loadState: 'UNLOADED', timers: [] });
});

test('loading finished timers by range leaves no gap between the ranges', async () => {
  answers = [[[]], [[]], [[]]];
  const load = (start: string, end: string) => store.dispatch(fetchTimersFromRange(start, end));
  await load('2024-03-04', '2024-03-10');
  await load('2024-03-05', '2024-03-10');
  await load('2024-02-26', '2024-02-28');
  await load('2024-03-09', '2024-03-11');
  expect(queries()).toEqual([
    'active=0&start_date=2024-03-04&end_date=2024-03-10',
    'active=0&start_date=2024-02-26&end_date=2024-03-03',
    'active=0&start_date=2024-03-09&end_date=2024-03-11',
  ]);
  expect(getState().fetchedRange).toEqual({ start_date: '2024-02-26', end_date: '2024-03-11' });
});

test('an older load that ends last undoes nothing', async () => {
  const held = promiseWithResolvers<FakeReply>();
  const asked = fakeFetch(() => held.promise);
  const older = store.dispatch(reloadTimers());
  await vi.waitFor(() => expect(asked).toHaveLength(1));
  fakeFetch(({ url }) => ({ json: url.includes('active=1') ? [timer('new')] : [] }));
  await store.dispatch(reloadTimers());
  held.resolve({ json: [timer('a')] });
  await older;
  expect(getState()).toMatchObject({ loadState: 'LOADED', timers: [{ _id: 'new' }] });
});
