import type { UserPreferences } from '@/libs/types/userPreferences';
import { setUserTimeFormatPref } from '../../lib/time/timeFormatPreference';

/** Switches the page to the clock of the user's choice; without one it keeps the clock it has. */
export const applyTimeFormat = ({ time_format_24h }: UserPreferences): void => {
  if (time_format_24h) setUserTimeFormatPref(time_format_24h);
};
