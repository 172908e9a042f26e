import type { CompanyPreferences } from '@/libs/types/companyPreferences';
import { TimeFormatPreference } from '@/libs/types/timeFormatPreference';
import type { UserTimeFormat } from '@/libs/types/userPreferences';

export type CompanyClock = Partial<Pick<CompanyPreferences, 'time_format_24h'>> | null;

/** In force until a user's own preference is known, and again after the sign-out. */
export const UNSET_TIME_FORMAT_PREF: UserTimeFormat = {
  label: 'Unset',
  value: TimeFormatPreference.Unset,
};

let userTimeFormat = UNSET_TIME_FORMAT_PREF;

/** Sets the clock of the whole page. */
export const setUserTimeFormatPref = (preference: UserTimeFormat): void => {
  userTimeFormat = preference;
};

/** The user's own choice, else the company's, else the 12-hour clock. */
export const getUse24HourFormat = (companyPrefs?: CompanyClock): boolean => {
  // Stored preferences may hold the numbers as texts.
  const preference = Number(userTimeFormat.value);
  return preference > 0
    ? preference === TimeFormatPreference.TwentyFourHourFormat
    : Number(companyPrefs?.time_format_24h) === 1;
};

export const getTimeFormat = (companyPrefs?: CompanyClock): '12' | '24' =>
  getUse24HourFormat(companyPrefs) ? '24' : '12';
