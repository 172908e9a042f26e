import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loggedTimes } from '../../api3/loggedTimes';
import { delay } from '../../lib/promise';
import { createTestStore } from '../../store/testing/createTestStore';
import { followEntry } from './currentHours';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('a service that takes 18 s for each answer still tells the hours', async () => {
  const answerAfter = 18_000;
  const entry = { logged_time_id: 'lt1', people_id: 4, date: '2024-05-14', hours: 7 } as const;
  vi.spyOn(loggedTimes, 'fetchLoggedTimes').mockImplementation(async (_query, limit = 0) => {
    await delay(Math.min(limit, answerAfter));
    if (limit < answerAfter) throw Object.assign(new Error('timeout'), { timeout: true });
    return [{ ...entry, project_id: 2, phase_id: 0, task_meta_id: 9, task_name: '', billable: 1 }];
  });
  const request = { logged_time_id: 'lt1', hours: 1 };
  const takeCurrent = followEntry({ request, previous: entry }, createTestStore().getState);
  const taken = takeCurrent();
  await vi.runAllTimersAsync();
  await taken;
  expect(request.hours).toBe(7);
});
