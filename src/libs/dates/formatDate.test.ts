/*
 * Checks that a day's text and a local `Date` format to their own day, whichever pattern was
 * cached before.
 */
import { expect, test } from 'vitest';
import { formatDate, getDateString } from './formatDate';

test('a day’s text is the same day, also after the same instant in another pattern', () => {
  expect(formatDate('2021-06-30', 'd MMM')).toBe('30 Jun');
  expect(formatDate(new Date(2021, 5, 30))).toBe('2021-06-30');
  expect(getDateString(new Date(2024, 2, 5))).toBe('05 Mar 2024');
});
