// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { setLocaleWeekStart } from '../dates/localeWeekStart';
import {
  getLastMonth,
  getLastQuarter,
  getLastWeek,
  getNextMonth,
  getNextWeek,
  getThisQuarter,
  getThisWeek,
  getToday,
} from './presets';
import { getInitialTimeRange, getTimeRangeCacheValue } from './storedTimeRange';
import { calculateMaxEndDate, calculateMinStartDate } from './timeRangeLimits';
import { getPresetDays, getTimeRangeMode } from './timeRangeOpts';

const user = { cid: 12, admin_id: 34 };
const store = (text: string) => localStorage.setItem('12:34:timeRange', text);

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) });
  localStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
  setLocaleWeekStart(0);
});

test.each([
  [getToday, '2024-05-15', '2024-05-15'],
  [getThisWeek, '2024-05-12', '2024-05-18'],
  [getNextWeek, '2024-05-19', '2024-05-25'],
  [getLastWeek, '2024-05-05', '2024-05-11'],
  [getThisQuarter, '2024-04-01', '2024-06-30'],
  [getLastQuarter, '2024-01-01', '2024-03-31'],
  [getNextMonth, '2024-06-01', '2024-06-30'],
])('%o', (getPreset, start_date, end_date) => {
  expect(getPresetDays(getPreset())).toEqual({ start_date, end_date });
});

test('a preset follows the calendar and the week start', () => {
  const [thisWeek, lastMonth] = [getThisWeek(), getLastMonth()];
  setLocaleWeekStart(1);
  expect(getPresetDays(thisWeek)).toEqual({ start_date: '2024-05-13', end_date: '2024-05-19' });
  expect(thisWeek.end()).toEqual(new Date(2024, 4, 19, 23, 59, 59, 999));
  vi.setSystemTime(new Date(2024, 2, 31));
  expect(getPresetDays(lastMonth)).toEqual({ start_date: '2024-02-01', end_date: '2024-02-29' });
});

test.each([
  ['2024-05-12', '2024-05-18', '1'],
  ['2024-05-12', '2024-05-19', 'custom'],
  ['2024-06-01', '2024-06-30', '9'],
  ['2024-04-01', '2024-06-30', 'custom'],
])('%s to %s has the mode %s', (start_date, end_date, mode) => {
  expect(getTimeRangeMode({ start_date, end_date })).toBe(mode);
});

test('a range spans at most 92 days from its first to its last', () => {
  expect(calculateMaxEndDate('2024-01-01')).toBe('2024-04-02');
  expect(calculateMinStartDate('2024-01-01')).toBe('2023-10-01');
});

describe('the initial range', () => {
  const stored = { start_date: '2023-01-01', end_date: '2023-01-09' };
  const thisWeek = { start_date: '2024-05-13', end_date: '2024-05-19' };

  test.each([
    ['no entry', undefined, { ...thisWeek, range_mode: '1' }],
    ['unreadable text', '{"range_mode":', { ...thisWeek, range_mode: '1' }],
    ['no record', 'null', { ...thisWeek, range_mode: '1' }],
    [
      'a preset',
      { ...stored, range_mode: '2' },
      { start_date: '2024-05-01', end_date: '2024-05-31', range_mode: '2' },
    ],
    ['a custom range', { ...stored, range_mode: 'custom' }, { ...stored, range_mode: 'custom' }],
    ['an unlisted preset', { ...stored, range_mode: '3' }, { ...stored, range_mode: '3' }],
    ['a range without dates', {}, { ...thisWeek, range_mode: 'custom' }],
  ])('from %s', (_, entry, expected) => {
    setLocaleWeekStart(1);
    if (entry) store(typeof entry === 'string' ? entry : JSON.stringify(entry));
    expect(getInitialTimeRange(user, true)).toEqual({ ...expected, time_range_id: 1 });
  });

  test('stays removed', () => {
    store('{"disabled":true}');
    expect(getInitialTimeRange(user, true)).toEqual({ disabled: true });
    expect(getTimeRangeCacheValue(user)).toEqual({ disabled: true });
  });
});

test('the stored value itself is not recomputed, only completed', () => {
  expect(getTimeRangeCacheValue(user)).toEqual({
    start_date: '2024-05-12',
    end_date: '2024-05-18',
    range_mode: '1',
  });
  const stored = { start_date: '2023-01-01', end_date: '2023-01-09', range_mode: '2' };
  store(JSON.stringify(stored));
  expect(getTimeRangeCacheValue(user)).toEqual(stored);
});
