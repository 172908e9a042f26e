/*
 * An empty text counts as a missing date, just like null.
 */
import { expect, test } from 'vitest';
import { getMaxDate, getMinDate } from './dateRanges';

test('the earlier and the later date, or the only one', () => {
  expect(getMinDate('2024-03-09', '2024-02-26')).toBe('2024-02-26');
  expect(getMaxDate('2024-03-09', '2024-02-26')).toBe('2024-03-09');
  expect(getMinDate(null, '2024-03-09')).toBe('2024-03-09');
  // With both missing, the second argument comes back as it is, here null.
  expect(getMaxDate('', null)).toBeNull();
});
