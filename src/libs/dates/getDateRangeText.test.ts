/*
 * Checks when a range or a single date shows its year, and with how many digits. The clock is held
 * in May 2024, so 2024 is the current year throughout.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import {
  formatDateRangeWithYearIfNotCurrent,
  formatDateWithYearIfNotCurrent,
  getDateRangeText,
} from './getDateRangeText';

beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => vi.useRealTimers());

describe('getDateRangeText', () => {
  // Without years, a range is told only if it lies wholly in 2024. The one that merely ends in
  // 2024 becomes "Custom".
  test.each([
    ['2024-06-02', '2024-06-10', false, '2 Jun - 10 Jun'],
    ['2023-06-02', '2023-06-10', true, '2 Jun - 10 Jun 23'],
    ['2023-12-28', '2024-01-03', true, '28 Dec 23 - 3 Jan 24'],
    ['2023-12-28', '2024-01-03', false, 'Custom'],
    ['2024-06-02', '2024-06-02', false, '2 Jun'],
    ['2023-06-02', '2023-06-02', true, '2 Jun 23'],
  ])('%s to %s, with years %s', (start, end, includeYear, text) => {
    expect(getDateRangeText({ start, end, includeYear })).toBe(text);
  });
});

test('a single date names its year in four digits, unless it is this year', () => {
  expect(formatDateWithYearIfNotCurrent('2024-06-02')).toBe('2 Jun');
  expect(formatDateRangeWithYearIfNotCurrent(undefined, '2023-06-02')).toBe('2 Jun 2023');
  expect(formatDateRangeWithYearIfNotCurrent('2023-06-02', '2023-06-02')).toBe('2 Jun 2023');
  // Ranges are not put in order: a start after its end is written as given, and the differing
  // years put one on both sides.
  expect(formatDateRangeWithYearIfNotCurrent('2024-06-02', '2023-06-02')).toBe(
    '2 Jun 24 - 2 Jun 23',
  );
  expect(formatDateRangeWithYearIfNotCurrent()).toBeUndefined();
});
