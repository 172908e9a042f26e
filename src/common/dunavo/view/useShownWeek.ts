/*
 * Holds the week and the optional single day of the single-user view. Setting a day moves the week
 * along without storing it, while setting a week stores it for later visits and leaves the day
 * alone.
 */
import { useCallback, useLayoutEffect, useState } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';
import { todayManager } from '@/libs/dates/todayManager';
import type { DateText } from '@/libs/types/dateText';
import {
  getLastShown,
  readStoredWeekOffset,
  rememberShown,
  storeWeekOffset,
} from './singleUserMemory';

type Shown = {
  dates: DatesManager;
  companyId: number | undefined;
  /** Whether the view shows one day at a time. */
  isSingleDay: boolean;
};

/** The week of the single-user view, and the day, whose week it then follows. */
export const useShownWeek = ({ dates, companyId, isSingleDay }: Shown) => {
  const [suvSingleDay, setDay] = useState(() => (isSingleDay ? todayManager.getToday() : null));
  const [suvWeek, setWeek] = useState(() => {
    if (suvSingleDay) return dates.toDescriptor(suvSingleDay)[0];
    const { SUV_CURRENT_WEEK } = getLastShown(companyId);
    return SUV_CURRENT_WEEK ?? dates.getCurrentWeek() + readStoredWeekOffset();
  });

  const setSuvSingleDay = useCallback(
    (day: DateText | null) => {
      setDay(day);
      // Clearing the day keeps the week that it was in.
      if (day) setWeek(dates.toDescriptor(day)[0]);
    },
    [dates],
  );

  const [datesInUse, setDatesInUse] = useState(dates);
  // New dates may put the same day in another week. Recording them first ends the repeated render.
  if (datesInUse !== dates) {
    setDatesInUse(dates);
    if (suvSingleDay) setSuvSingleDay(suvSingleDay);
  }

  useLayoutEffect(() => {
    // Without this return, a day that the user picked would jump back to today.
    if (isSingleDay === Boolean(suvSingleDay)) return;
    setSuvSingleDay(isSingleDay ? todayManager.getToday() : null);
  }, [isSingleDay, suvSingleDay, setSuvSingleDay]);

  const setSuvWeek = useCallback(
    (week: number) => {
      if (typeof week === 'function') throw new Error('not supported');
      // Stored relative to now: week 12 during week 10 gives 2.
      storeWeekOffset(week - dates.getCurrentWeek());
      rememberShown(companyId, { SUV_CURRENT_WEEK: week });
      setWeek(week);
    },
    [dates, companyId],
  );

  return { suvWeek, setSuvWeek, suvSingleDay, setSuvSingleDay };
};
