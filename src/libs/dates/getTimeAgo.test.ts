/*
 * Checks the wording of distances from a fixed noon, for a `Date` and for UTC texts with and
 * without a zone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getTimeAgo } from './getTimeAgo';

beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => vi.useRealTimers());

test.each([
  [-20, 'a few seconds ago'],
  [20, 'a few seconds ago'],
  [-60, 'a minute ago'],
  [-5 * 60, '5 minutes ago'],
  [3600, 'in an hour'],
  [2 * 3600, 'in 2 hours'],
  [-30 * 86400, 'a month ago'],
])('an instant %i seconds from now is %s', (seconds, text) => {
  const time = new Date(Date.now() + seconds * 1000);
  expect(getTimeAgo(time)).toBe(text);
  // The slice cuts off the milliseconds and the "Z", leaving a text without a zone that must still
  // be read as UTC.
  expect(getTimeAgo(time.toISOString().slice(0, 19).replace('T', ' '), true)).toBe(text);
  expect(getTimeAgo(time.toISOString(), true)).toBe(text);
});
