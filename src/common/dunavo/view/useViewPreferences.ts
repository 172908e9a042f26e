/*
 * Turns the user into preferences and keeps editable copies of three of them, which start over
 * when the preferences are rebuilt.
 */
import { useMemo, useState } from 'react';
import type { MergedUser } from '@/libs/types/currentUser';
import { getPrefs } from './viewPreferences';

/** The user's preferences; what the setters change holds until the next change of the user. */
export const useViewPreferences = (user: MergedUser, isTimer: boolean) => {
  // getPrefs returns a new object each time; without the memo, the comparison below would differ
  // on every render and never settle.
  const prefs = useMemo(() => getPrefs(user, isTimer), [user, isTimer]);
  const [prefsInUse, setPrefsInUse] = useState(prefs);
  const [mondayStart, setMondayStart] = useState(prefs.mondayStart);
  const [dayWidth, setDayWidth] = useState(prefs.dayWidth);
  const [hourHeight, setHourHeight] = useState(prefs.hourHeight);

  if (prefsInUse !== prefs) {
    setPrefsInUse(prefs);
    setMondayStart(prefs.mondayStart);
    setDayWidth(prefs.dayWidth);
    setHourHeight(prefs.hourHeight);
  }

  return {
    prefs,
    mondayStart,
    setMondayStart,
    dayWidth,
    setDayWidth,
    hourHeight,
    setHourHeight,
  };
};
