import { TIME_FORMAT, TIME_FORMAT_MAP, type TimeFormat } from '../constants/time';
import type { UserPreferences } from '../types/userPreferences';

type HoursPreference = Pick<UserPreferences, 'duration_display_format'>;

/** How the user wants to see amounts of hours; undefined for a code that nobody knows. */
export const getHoursDisplayFormat = ({
  duration_display_format,
}: HoursPreference): TimeFormat | undefined =>
  duration_display_format ? TIME_FORMAT_MAP[duration_display_format.value] : TIME_FORMAT.time;

export const displayHoursFormatIsTime = (prefs: HoursPreference): boolean =>
  getHoursDisplayFormat(prefs) === TIME_FORMAT.time;

export const displayHoursFormatIsDecimal = (prefs: HoursPreference): boolean =>
  getHoursDisplayFormat(prefs) === TIME_FORMAT.decimal;
