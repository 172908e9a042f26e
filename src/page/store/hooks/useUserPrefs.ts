/*
 * Merges the user's stored preferences with the defaults and memoizes the result, so it stays the
 * same object between renders. The spread goes by the presence of a key, so a stored 0 or false
 * wins too.
 */
import { useMemo } from 'react';
import { getPrefs } from '@/common/selectors/currentUser';
import { useAppSelectorStrict } from '@/common/store';
import type { UserPreferences } from '@/libs/types/userPreferences';

export const USER_PREFS_DEFAULT_VALUES = {
  mobile_sked_view: 1,
  mobile_sked_zoom: 1,
  mobile_hide_non_wk_days: 0,
  me_filter: false,
} satisfies UserPreferences;

/** The stored preferences, over the defaults unless those are unwanted. */
export const useUserPrefs = ({ preventDefaults = false } = {}): UserPreferences => {
  const stored = useAppSelectorStrict(getPrefs);
  return useMemo(
    () => (preventDefaults ? stored : { ...USER_PREFS_DEFAULT_VALUES, ...stored }),
    [preventDefaults, stored],
  );
};
