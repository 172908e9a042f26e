import { expect, test } from 'vitest';
import {
  convertMsToPaddedHoursAndMinutesWithRollover,
  formatClockTimeAsHours,
  formatMsAsClockTime,
  normalizeTime,
  roundTime,
} from './durations';

const HOUR = 3_600_000;

test.each([
  [formatMsAsClockTime(HOUR - 1, true), '00:59:59'],
  [formatMsAsClockTime(100 * HOUR), '100:00'],
  [formatMsAsClockTime(-5), '00:00'],
])('milliseconds as a clock text: %s is %s', (actual, expected) => {
  expect(actual).toBe(expected);
});

test('hours and clock texts turn into each other', () => {
  expect(normalizeTime('7.5h')).toBe('7.5h');
  expect(normalizeTime('7.5h', 'time')).toBe('07:30');
  expect(normalizeTime(undefined, 'time')).toBe('00:00');
  expect(formatClockTimeAsHours('1:30')).toBe(1.5);
  expect(roundTime('7:75')).toEqual({ hours: 8, minutes: 0 });
  expect(roundTime('7.5')).toEqual({ hours: 7, minutes: 5 });
});

test.each([
  [90_061_000, '01', '01'],
  [86_400_000, '00', '00'],
  [Number.NaN, '00', '00'],
])('%d ms split into %s and %s', (ms, hours, minutes) => {
  expect(convertMsToPaddedHoursAndMinutesWithRollover(ms)).toEqual({ hours, minutes });
});
