/*
 * Checks how `getMoment` reads day texts, patterned texts, a missing argument and nonsense, with
 * the clock held still.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getMoment } from './getMoment';

beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => vi.useRealTimers());

test('a day’s text is its local midnight, and nonsense an invalid date', () => {
  expect(getMoment('2024-5-7')).toEqual(new Date(2024, 4, 7));
  expect(getMoment('May 07 2024', true, 'MMM dd yyyy')).toEqual(new Date(2024, 4, 7));
  // Equal to the millisecond only because the fake clock does not move between the two calls.
  expect(getMoment()).toEqual(new Date());
  expect(getMoment('2024-02-31').getTime()).toBeNaN();
  expect(getMoment('whenever', true, 'MMM dd yyyy').getTime()).toBeNaN();
});
