import { format } from 'date-fns';
import { expect, test, vi } from 'vitest';
import { hoursOf } from '../../../../dev/service/timers/hours';
import {
  accumulateDecimalHours,
  DECIMAL_HOUR_TO_MINUTE,
  decimalHoursToMinutes,
  displayHoursFormatIsDecimal,
  displayHoursFormatIsTime,
  formatAsClockTime,
  formatAsDuration,
  formatDecimalHoursAsClockTime,
  formatMsAsClockTime,
  getMaxDate,
  getMinDate,
  getTimestampDelta,
  minutesToDecimalHours,
  normalizeClockTime,
  parseInputTime,
  resetTime,
} from '.';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

test('every whole minute survives decimal hours and back, as the service reckons them', () => {
  const all = Array.from({ length: 3001 }, (_each, index) => index - 1500);
  expect(all.map(minutesToDecimalHours).map(decimalHoursToMinutes)).toEqual(all);
  expect(all.map(Math.abs).map(hoursOf).map(decimalHoursToMinutes)).toEqual(all.map(Math.abs));
});

test.each([
  [minutesToDecimalHours(2), 0.04],
  [minutesToDecimalHours(61), 1.02],
  [minutesToDecimalHours(-61), -1.02],
  [minutesToDecimalHours(59.9), 0.99],
  [decimalHoursToMinutes(0.125), 8],
  [accumulateDecimalHours(0.01, 0.01), 0.04],
  [accumulateDecimalHours(0.33, 0.33), 0.67],
  [DECIMAL_HOUR_TO_MINUTE[0.99], 59],
  [formatDecimalHoursAsClockTime(0.02), '00:01'],
  [formatDecimalHoursAsClockTime(125.25), '125:15'],
  [formatMsAsClockTime(HOUR - 1, true), '00:59:59'],
  [formatMsAsClockTime(100 * HOUR), '100:00'],
  [formatMsAsClockTime(-5), '00:00'],
])('hours and milliseconds: %s is %s', (actual, expected) => {
  expect(actual).toBe(expected);
});

test('a timer lasts from minute to minute, whichever end comes first', () => {
  const at = (time: string) => new Date(`2024-03-09T${time}`).getTime();
  expect(getTimestampDelta(at('10:00:50'), at('10:01:10'))).toBe(MINUTE);
  expect(getTimestampDelta(at('10:01:10'), at('10:00:50'))).toBe(MINUTE);
  expect(getTimestampDelta(at('10:00:10'), at('10:00:50'))).toBe(Number.EPSILON);
  expect(resetTime(at('23:59:59'))).toBe(at('00:00'));
});

test('the days on which clocks change take and give no hour', () => {
  const home = process.env.TZ;
  process.env.TZ = 'Europe/London';
  vi.useFakeTimers({ now: new Date('2024-03-31T12:00') });
  try {
    // From 00:30 over the missing hour to 04:30; from the second 01:30 of autumn to 02:00.
    const spring = ['2024-03-31T00:30:20Z', '2024-03-31T03:30:05Z'].map(Date.parse);
    const autumn = ['2024-10-27T01:30:20Z', '2024-10-27T02:00:00Z'].map(Date.parse);
    expect(getTimestampDelta(spring[0] ?? 0, spring[1] ?? 0)).toBe(3 * HOUR);
    expect(getTimestampDelta(autumn[0] ?? 0, autumn[1] ?? 0)).toBe(HOUR / 2);
    expect(formatAsClockTime('1:30', 24)).toBe('01:30');
  } finally {
    vi.useRealTimers();
    process.env.TZ = home;
    if (home === undefined) delete process.env.TZ;
  }
});

test('the earlier and the later date, or the only one', () => {
  expect(getMinDate('2024-03-09', '2024-02-26')).toBe('2024-02-26');
  expect(getMaxDate('2024-03-09', '2024-02-26')).toBe('2024-03-09');
  expect(getMinDate(null, '2024-03-09')).toBe('2024-03-09');
  expect(getMaxDate('', null)).toBeNull();
});

test.each([
  ['9:30am', { hours: 9, minutes: 30, period: 'am' }],
  ['12:75p', { hours: 12, minutes: 59, period: 'p' }],
  ['24:10', { hours: 0, minutes: 10 }],
  ['12:30PM', { hours: 12, minutes: 0 }],
])('typed time %s', (text, expected) => {
  expect(parseInputTime(text)).toEqual(expected);
});

test.each([
  ['0:30am', null],
  ['0:30', '00:30'],
  ['12am', '00:00'],
  ['12:05p', '12:05'],
  ['13:15pm', '13:15'],
  ['25:00', null],
  ['9.5', null],
])('the clock time of %s is %s', (text, expected) => {
  const time = normalizeClockTime(text);
  expect(time && format(time, 'HH:mm')).toBe(expected);
});

test.each([
  [formatAsClockTime('9:5', 24), '09:05'],
  [formatAsClockTime('9:30p', '12'), '09:30pm'],
  [formatAsClockTime('21:30', '12'), '09:30pm'],
  [formatAsClockTime('12am', '12'), '12:00am'],
  [formatAsClockTime('abc', 24), '00:00'],
  [formatAsDuration('7:5', 24), '07:05'],
  [formatAsDuration('24:30', 24), '24:00'],
  [formatAsDuration('23:75', 24), '23:59'],
  [formatAsDuration('13:00', '12'), '12:00'],
  [formatAsDuration('x:y', 24), '00:00'],
])('what was typed is completed: %s', (actual, expected) => {
  expect(actual).toBe(expected);
});

test('hours show as clock time unless the user chose decimals', () => {
  const chosen = (value: number) => ({ duration_display_format: { label: '', value } });
  expect([{}, chosen(1), chosen(0), chosen(7)].map(displayHoursFormatIsTime)).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(displayHoursFormatIsDecimal(chosen(0))).toBe(true);
});
