import { useMemo } from 'react';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';

type Weeks = Partial<Record<number, DateText[]>>;

/**
 * By week column: the shown days of the day's week, and of the weeks beside it. Today and the
 * selected day are among them even where their weekday is hidden.
 */
export const useWeeks = (
  day: DateText,
  dates: DatesManager,
  leftHiddenDays: number,
  rightHiddenDays: number,
  today: DateText,
  selectedDay: DateText,
): Weeks => {
  const [column] = dates.toDescriptor(day);
  return useMemo(() => {
    const isShown = (date: DateText, weekday: number) =>
      (weekday >= leftHiddenDays && weekday < 7 - rightHiddenDays) ||
      date === today ||
      date === selectedDay;
    const getDaysInWeek = (week: number) =>
      Array.from({ length: 7 }, (_, weekday) => dates.fromNum(7 * week + weekday)).filter(isShown);
    return Object.fromEntries(
      [column - 1, column, column + 1].map((week) => [week, getDaysInWeek(week)]),
    );
  }, [column, dates, leftHiddenDays, rightHiddenDays, today, selectedDay]);
};
