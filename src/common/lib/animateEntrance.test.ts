/*
 * Checks that asking about other records, even a task with the same id, leaves a request waiting,
 * and that the first matching question uses it up.
 */
import { expect, test } from 'vitest';
import { getEntranceAnimation, requestEntranceAnimation } from './animateEntrance';

test('an entry animates once, and only when asked for', () => {
  const loggedTime = { logged_time_id: 'a1' };
  requestEntranceAnimation(loggedTime);
  expect(getEntranceAnimation({ task_id: 'a1' })).toBe(false);
  expect(getEntranceAnimation({ logged_time_id: 'b2' })).toBe(false);
  expect(getEntranceAnimation(loggedTime)).toBe(true);
  expect(getEntranceAnimation(loggedTime)).toBe(false);
});
