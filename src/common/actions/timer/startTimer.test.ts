import { afterEach, beforeAll, expect, test } from 'vitest';
import { liveUpdateSession } from '../../lib/request/liveUpdateSession';
import { fakeFetch } from '../../lib/request/testing/fakeFetch';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { createSignedInStore } from '../../store/testing/createSignedInStore';
import { startTimer } from './startTimer';

beforeAll(initializeTestConfig);
afterEach(() => {
  Object.assign(liveUpdateSession, { uuid: undefined, isOpen: false });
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
    await dispatch(
      startTimer({
        people_id: 4,
        project_id: 2,
        task_name: 'Support',
        notes: '',
        date: '2024-03-13',
        timezone: 'Europe/London',
      }),
    );
    await new Promise((resolve) => setTimeout(resolve, 20));
    return calls.filter(({ method }) => method === 'GET').length;
  };

  expect(await startOver(true)).toBe(0);
  expect(await startOver(false)).toBe(1);
});
