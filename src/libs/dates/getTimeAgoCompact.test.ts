/*
 * Checks the compact distances on both sides of each change of unit, with the clock held so that
 * no milliseconds tip a row over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getTimeAgoCompact } from './getTimeAgoCompact';

beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => vi.useRealTimers());

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

// 319 days are 10.48 months and round to 10. 320 days are 10.51, which round to 11, past the last
// month served, and become "1y".
test.each([
  [-30, '1s'],
  [44, '1s'],
  [45, '1m'],
  [89, '1m'],
  [90, '2m'],
  [44 * MINUTE, '44m'],
  [45 * MINUTE, '1h'],
  [89 * MINUTE, '1h'],
  [90 * MINUTE, '2h'],
  [21 * HOUR, '21h'],
  [22 * HOUR, '1d'],
  [35 * HOUR, '1d'],
  [36 * HOUR, '2d'],
  [25 * DAY, '25d'],
  [26 * DAY, '1M'],
  [45 * DAY, '1M'],
  [46 * DAY, '2M'],
  [319 * DAY, '10M'],
  [320 * DAY, '1y'],
  [547 * DAY, '1y'],
  [548 * DAY, '2y'],
])('%i seconds are %s', (seconds, text) => {
  expect(getTimeAgoCompact(Date.now() - seconds * 1000)).toBe(text);
});
