import { afterEach, expect, test } from 'vitest';
import { TimeFormatPreference } from '@/libs/types/timeFormatPreference';
import { toFriendlyTime } from './friendlyTime';
import {
  getUse24HourFormat,
  setUserTimeFormatPref,
  UNSET_TIME_FORMAT_PREF,
} from './timeFormatPreference';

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
