import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import * as analytics from '../../lib/analytics';
import { type FakeReply, fakeFetch, type RecordedCall } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import type { TestStore } from '../../store/testing/createTestStore';
import { fetchLockLoggedTimeConfig, upsertLockLoggedTimeConfig } from './lockLoggedTime';

const LOCK = { active: 1, interval: 1, frequency: 'week', calendar: [] };
const REFUSED = { status: 403, json: { message: 'Not allowed' } };

let store: TestStore;
let answer: FakeReply;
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
