// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import {
  capitalizeEvery,
  formatDate,
  formatDateRangeWithYearIfNotCurrent,
  formatDateWithYearIfNotCurrent,
  getDateRangeText,
  getDateString,
  getTimeAgo,
  isEditTheirTask,
  labelify,
  measureText,
  popupWindow,
  splitNum,
} from '.';

beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => vi.useRealTimers());

test('a day’s text is the same day, also after the same instant in another pattern', () => {
  expect(formatDate('2021-06-30', 'd MMM')).toBe('30 Jun');
  expect(formatDate(new Date(2021, 5, 30))).toBe('2021-06-30');
  expect(getDateString(new Date(2024, 2, 5))).toBe('05 Mar 2024');
});

describe('getDateRangeText', () => {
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
  expect(formatDateRangeWithYearIfNotCurrent('2024-06-02', '2023-06-02')).toBe(
    '2 Jun 24 - 2 Jun 23',
  );
  expect(formatDateRangeWithYearIfNotCurrent()).toBeUndefined();
});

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
  expect(getTimeAgo(time.toISOString().slice(0, 19).replace('T', ' '), true)).toBe(text);
  expect(getTimeAgo(time.toISOString(), true)).toBe(text);
});

test('texts and numbers', () => {
  expect([1234567, 1234.567, 2.5, 1.05].map(splitNum)).toEqual([
    '1,234,567',
    '1,234.57',
    '2.5',
    '1.05',
  ]);
  expect(capitalizeEvery('on the road')).toBe('On The Road');
  expect(labelify('time_off')).toBe('Time Off');
});

test('a text’s width comes from its characters', () => {
  expect(measureText('Ab\t\n', 10)).toBeCloseTo(12.203125);
  expect(measureText('é😀', 1)).toBeCloseTo(2 * 0.5279276315789471);
});

test('only a member edits "their" task, and only when it is theirs alone', () => {
  const member = { account_tid: 4, people_id: 7 };
  expect(isEditTheirTask(member, { people_ids: [7] })).toBe(true);
  expect(isEditTheirTask(member, { people_ids: [7, 8] })).toBe(false);
  expect(isEditTheirTask({ ...member, account_tid: 2 }, { people_ids: [7] })).toBe(false);
  expect(isEditTheirTask(undefined, { people_ids: [7] })).toBe(false);
});

test('a popup opens in the middle of the page’s window', () => {
  Object.assign(window, { outerWidth: 1280, outerHeight: 800, screenX: 0, screenY: 0 });
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  popupWindow('https://tavro.test/help', 'help');
  expect(open.mock.calls[0]?.[2]).toMatch(/^width=680, height=840, top=-20, left=300, toolbar=no,/);
});
