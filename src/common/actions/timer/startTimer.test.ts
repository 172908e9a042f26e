import { afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { liveUpdateSession } from '../../lib/request/liveUpdateSession';
import { emptySessionCaches } from '../../lib/request/sessionCaches';
import { fakeFetch } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { startTimer } from './startTimer';

beforeAll(initializeTestConfig);
afterEach(() => {
  Object.assign(liveUpdateSession, { uuid: undefined, isOpen: false });
});

const WORK = {
  people_id: 4,
  project_id: 2,
  task_name: 'Support',
  notes: '',
  date: '2024-03-13',
  timezone: 'Europe/London',
};

test('a start that has its turn after a sign-out leaves the next person’s timers alone', async () => {
  const timer = { _id: 'a', active: true, start_timestamp: 1 };
  const timers = [{ ...timer, external_meta: { id: 'lt1', account_id: 104 } }];
  const { dispatch } = createSignedInStore({
    currentUser: { account_id: 104 },
    timer: { timers, loadState: 'LOADED' },
  });
  const calls = fakeFetch(() => ({ json: [] }));
  const request = promiseWithResolvers<typeof WORK>();
  const isStarted = dispatch(startTimer(request.promise));
  emptySessionCaches();
  request.resolve(WORK);
  expect(await isStarted).toBe(false);
  expect(calls).toEqual([]);
});

test.each([
  ['under a closed lid', '2024-05-14T10:00:00', 3_600_000],
  ['over midnight', '2024-05-14T23:59:54', 10_000],
])('a start that had to wait %s isn’t sent', async (_where, pressedAt, wait) => {
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.setSystemTime(pressedAt);
  const { dispatch } = createSignedInStore({ currentUser: { account_id: 104 } });
  const calls = fakeFetch(() => ({ json: [] }));
  const request = promiseWithResolvers<typeof WORK>();
  const isStarted = dispatch(startTimer(request.promise));
  vi.setSystemTime(Date.now() + wait);
  request.resolve(WORK);
  expect(await isStarted).toBe(false);
  expect(calls.filter(({ method }) => method !== 'GET')).toEqual([]);
});

test('a start asks what else runs unless live updates tell of it', async () => {
  const { dispatch } = createSignedInStore({ currentUser: { account_id: 104 } });
  let id = 0;
  const calls = fakeFetch(({ method }) => {
    if (method === 'GET') return { json: [] };
    id += 1;
    const timer = { _id: `${id}`, active: method === 'POST', start_timestamp: id };
    return { json: { logged_time_id: 'lt1', timer } };
  });
  const startOver = async (isOpen: boolean) => {
    Object.assign(liveUpdateSession, { uuid: 'first', isOpen });
    calls.splice(0);
    await dispatch(startTimer(WORK));
    await new Promise((resolve) => setTimeout(resolve, 20));
    return calls.filter(({ method }) => method === 'GET').length;
  };

  expect(await startOver(true)).toBe(0);
  expect(await startOver(false)).toBe(1);
});
