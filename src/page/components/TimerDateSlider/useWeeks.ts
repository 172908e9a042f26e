import { useMemo } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';

type Weeks = Partial<Record<number, DateText[]>>;

/** By week column: the shown days of each week that was on show, and of the weeks beside it. */
export const useWeeks = (
  day: DateText,
  dates: DatesManager,
  leftHiddenDays: number,
  rightHiddenDays: number,
): Weeks => {
  const [weeks, getDaysInWeek] = useMemo(() => {
    const weekdays = Array.from({ length: 7 }, (_, weekday) => weekday);
    const shown = weekdays.slice(leftHiddenDays, 7 - rightHiddenDays);
    return [
      {} as Weeks,
      (week: number) => shown.map((weekday) => dates.fromNum(7 * week + weekday)),
    ] as const;
  }, [dates, leftHiddenDays, rightHiddenDays]);

  const [column] = dates.toDescriptor(day);
  for (const week of [column - 1, column, column + 1]) weeks[week] ??= getDaysInWeek(week);
  return weeks;
};
