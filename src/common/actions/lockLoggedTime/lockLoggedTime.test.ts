import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import * as analytics from '../../lib/analytics';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { getLockPeriodDates } from '../../selectors/lockLoggedTime';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import {
  fetchLockLoggedTimeConfig,
  followLock,
  upsertLockLoggedTimeConfig,
} from './lockLoggedTime';

const OPEN_PERIOD = { id: 5, triggerDate: '2024-03-18', endDate: null };
const LOCK = { active: 1, interval: 1, frequency: 'week', calendar: [OPEN_PERIOD] };
const REFUSED = { status: 403, json: { message: 'Not allowed' } };

let store: TestStore;
let answer: FakeReply | Promise<FakeReply>;
let calls: RecordedCall[];

beforeAll(initializeTestConfig);
beforeEach(() => {
  store = createSignedInStore();
  calls = fakeFetch(() => answer);
});

const getSlice = () => store.getState().lockLoggedTime;

test('the last good lock outlives failures and answers that tell of an error', async () => {
  answer = { json: LOCK };
  await store.dispatch(fetchLockLoggedTimeConfig());
  expect(getSlice()).toMatchObject({ loaded: true, config: LOCK });

  answer = { json: { error: 'No lock' } };
  const earlier = getSlice();
  await store.dispatch(fetchLockLoggedTimeConfig());
  expect(getSlice()).toBe(earlier);

  answer = REFUSED;
  await store.dispatch(fetchLockLoggedTimeConfig());
  expect(getSlice()).toMatchObject({ config: LOCK, error: { message: 'Not allowed' } });
  answer = { json: LOCK };
  await store.dispatch(fetchLockLoggedTimeConfig());
  expect(getSlice().error).toBeUndefined();
});

test('of two changes in a row the later one counts, whichever is answered last', async () => {
  const held = promiseWithResolvers<FakeReply>();
  answer = held.promise;
  const earlier = store.dispatch(fetchLockLoggedTimeConfig());
  await vi.waitFor(() => expect(calls).toHaveLength(1));
  answer = { json: { ...LOCK, interval: 2 } };
  await store.dispatch(fetchLockLoggedTimeConfig());
  held.resolve({ json: LOCK });
  await earlier;
  expect(getSlice().config).toMatchObject({ interval: 2 });
});

const period = (day: number) => ({
  triggerDate: `2024-03-${day}T00:00:00`,
  endDate: `2024-03-${day - 1}`,
});

test('days lock when their time has come, and their record changes only then', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2024-03-13T23:59') });
  answer = { json: { ...LOCK, calendar: [period(11), period(14), period(18)] } };
  await store.dispatch(fetchLockLoggedTimeConfig());
  const before = getLockPeriodDates(store.getState());
  expect(before).toEqual({ latest: '2024-03-10', next: '2024-03-13' });
  store.dispatch(followLock());
  await store.dispatch(fetchLockLoggedTimeConfig());
  expect(getLockPeriodDates(store.getState())).toBe(before);

  vi.setSystemTime(new Date('2024-03-14T00:01'));
  store.dispatch(followLock());
  const after = getLockPeriodDates(store.getState());
  expect(after).toEqual({ latest: '2024-03-13', next: '2024-03-17' });
  vi.useRealTimers();
});

test.each([
  [null, null],
  [{ ...LOCK, calendar: 'weekly' }, null],
  [{ ...LOCK, calendar: [{ triggerDate: 1, endDate: 2 }] }, null],
  [{ ...LOCK, calendar: [period(11), { triggerDate: 1, endDate: 2 }] }, '2024-03-10'],
  [{ ...LOCK, calendar: [period(11), OPEN_PERIOD] }, '2024-03-10'],
  [{ ...LOCK, calendar: [period(11), { endDate: '2024-03-17' }] }, '2024-03-10'],
  [{ ...LOCK, active: '0', calendar: [period(11)] }, null],
  [{ ...LOCK, active: '1', calendar: [period(11)] }, '2024-03-10'],
])('the lock %j locks up to %s', async (json, latest) => {
  vi.spyOn(logger, 'warn').mockReturnValue();
  answer = { json };
  await store.dispatch(fetchLockLoggedTimeConfig());
  expect(getSlice().loaded).toBe(true);
  expect(getLockPeriodDates(store.getState()).latest).toBe(latest);
});

test('a save goes out as a form and is reported only when it turns the lock on', async () => {
  const trackEvent = vi.spyOn(analytics, 'trackEvent').mockReturnValue();
  const save = (active: boolean) => store.dispatch(upsertLockLoggedTimeConfig(active, 2, 'week'));
  answer = REFUSED;
  await save(true);
  expect(getSlice()).toMatchObject({ isUpdating: false, updateComplete: false });

  answer = { json: LOCK };
  const saving = save(false);
  expect(getSlice().isUpdating).toBe(true);
  await saving;
  expect(getSlice()).toMatchObject({ isUpdating: false, updateComplete: true, config: LOCK });
  expect(calls[1]).toMatchObject({ method: 'POST', body: 'active=0&interval=2&frequency=week' });
  expect(trackEvent).not.toHaveBeenCalled();

  await save(true);
  expect(trackEvent.mock.calls).toEqual([
    ['Lock Logged dates', { lockInterval: 2, lockFreq: 'week' }],
  ]);
});
