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
    const positions = Array.from({ length: 7 - leftHiddenDays - rightHiddenDays }, (_, i) => i);
    return [
      {} as Weeks,
      (week: number) => positions.map((position) => dates.fromDescriptor(week, position)),
    ] as const;
  }, [dates, leftHiddenDays, rightHiddenDays]);

  const [column] = dates.toDescriptor(day);
  for (const week of [column - 1, column, column + 1]) weeks[week] ??= getDaysInWeek(week);
  return weeks;
};
