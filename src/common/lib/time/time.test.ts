import { afterEach, expect, test } from 'vitest';
import { TimeFormatPreference } from '@/libs/types/timeFormatPreference';
import {
  convertMsToPaddedHoursAndMinutesWithRollover,
  formatClockTimeAsHours,
  getUse24HourFormat,
  normalizeTime,
  parse,
  roundTime,
  setUserTimeFormatPref,
  toFriendlyTime,
  UNSET_TIME_FORMAT_PREF,
} from '.';

afterEach(() => setUserTimeFormatPref(UNSET_TIME_FORMAT_PREF));

const { Unset, TwelveHourFormat, TwentyFourHourFormat } = TimeFormatPreference;

test.each([
  [Unset, { time_format_24h: '1' }, true],
  [Unset, { time_format_24h: 0 as const }, false],
  [Unset, undefined, false],
  [TwelveHourFormat, { time_format_24h: 1 as const }, false],
  [TwentyFourHourFormat, undefined, true],
])('the user’s clock %i goes before the company’s %o', (value, companyPrefs, is24Hours) => {
  setUserTimeFormatPref({ label: '', value });
  expect(getUse24HourFormat(companyPrefs)).toBe(is24Hours);
  expect(toFriendlyTime('21:00', companyPrefs)).toBe(is24Hours ? '21:00' : '9pm');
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

test('a date text is read by its pattern', () => {
  expect(parse('2024-05-07')).toEqual(new Date(2024, 4, 7));
  expect(parse('13:45', 'HH:mm', new Date(2024, 4, 7))).toEqual(new Date(2024, 4, 7, 13, 45));
  expect(parse('soon').getTime()).toBeNaN();
});
