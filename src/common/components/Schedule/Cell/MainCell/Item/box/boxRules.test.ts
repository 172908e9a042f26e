import { beforeEach, expect, test, vi } from 'vitest';
import { config } from '@/libs/config/config';
import { formatHours } from './formatHours';
import { getNumRows } from './getNumRows';
import { isArchived, isItemEntityArchived } from './isArchived';

const setFixedHeight = (hours: number | undefined) =>
  vi.spyOn(config, 'fixedHourHeight', 'get').mockReturnValue(hours);

beforeEach(() => {
  setFixedHeight(undefined);
});

test.each([
  [8, [4.74, 4.75, 13], [0, 1, 5]],
  [16, [2.49, 2.5, 5.4, 5.5], [0, 1, 4, 5]],
  [56, [0.74, 0.75, 1.75], [0, 1, 5]],
  [64, [0.74, 0.75, 1, 1.25, 1.5, 8], [0, 1, 2, 3, 4, 5]],
])('at %i px an hour, %j hours have room for %j rows', (hourHeight, hours, rows) => {
  expect(hours.map((value) => getNumRows({ hours: value }, hourHeight))).toEqual(rows);
  expect(getNumRows({}, hourHeight)).toBe(0);
});

test('a full day off has all rows at any height; other items need a known one', () => {
  expect(getNumRows({ full_day: 1 }, 32)).toBe(5);
  expect(() => getNumRows({ hours: 2 }, 32)).toThrow('Unknown hourheight 32');
});

test('where all items are equally high, their hours make no difference', () => {
  setFixedHeight(1.5);
  expect([0.25, 8].map((hours) => getNumRows({ hours }, 64))).toEqual([4, 4]);
  expect(getNumRows({ full_day: 1 }, 64)).toBe(5);
});

test.each([
  [7.5, '7.5h', '7.5', '07:30'],
  [8, '8h', '8h', '08:00'],
  [7.35, '7.35h', '7.3', '07:21'],
  [9.99, '9.99h', '9.9', '09:59'],
  [10, '10h', '10', '10:00'],
  [0, '0h', '0h', '00:00'],
  [26.25, '26.25h', '26.2', '26:15'],
])('%f hours', (hours, regular, narrow, time) => {
  expect(formatHours({ hours })).toBe(regular);
  expect(formatHours({ hours }, true)).toBe(narrow);
  expect(formatHours({ hours }, true, 'time')).toBe(time);
});

test('hours that nobody set show nothing; a span that is being resized shows its total', () => {
  expect(formatHours({})).toBeNull();
  expect(formatHours({ hours: 2, length: 3 })).toBe('2h');
  expect(formatHours({ hours: 2, length: 3, isResizingHorizontally: true })).toBe('6h');
  expect(formatHours({ hours: 2, length: 0, isResizingHorizontally: true })).toBe('2h');
});

test('an item is archived with its project or with its phase', () => {
  expect(isArchived({ active: 0 }, { phase_id: 2, active: true })).toBe(true);
  expect(isArchived({ active: 1 }, { phase_id: 2, active: false })).toBe(true);
  expect(isArchived({ active: 1 }, { phase_id: 0, active: false })).toBe(false);
  expect(isArchived()).toBe(false);

  const records = { projects: { 1: { active: false } }, phases: {} };
  expect(isItemEntityArchived({ project_id: 1, phase_id: 9 }, records)).toBe(true);
  expect(isItemEntityArchived({ project_id: 9 }, records)).toBe(false);
});
