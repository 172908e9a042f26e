import * as clockTime from '@/libs/hours/clockTime';
import { type CompanyClock, getUse24HourFormat } from './timeFormatPreference';

/** "9am" or "09:00", by the clock that the user sees. */
export const toFriendlyTime = (
  time: string,
  companyPrefs?: CompanyClock,
  is24HourFormat = getUse24HourFormat(companyPrefs),
): string => clockTime.toFriendlyTime(time, is24HourFormat);

/** "9:00am" or "09:00", by the clock that the user sees. */
export const toLongFriendlyTime = (
  time: string,
  companyPrefs?: CompanyClock,
  is24HourFormat = getUse24HourFormat(companyPrefs),
): string => clockTime.toLongFriendlyTime(time, is24HourFormat);
