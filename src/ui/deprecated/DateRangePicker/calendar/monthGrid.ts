/*
 * Lays a month out as whole weeks, filling the first and last with days of the neighbouring
 * months. With weeks from Monday (1), March 2025 runs from 24 February to 6 April.
 */
import { lastDayOfMonth } from 'date-fns';
import { getDatesFromRange, getWeekBoundary } from '@/libs/dates/dateRanges';
import type { DateRange } from './DateRange';

/** From the first to the last day of the weeks that cover a month. */
export function getGridRange(firstOfMonth: Date, firstOfWeek: number): DateRange {
  const [start] = getWeekBoundary(firstOfMonth, firstOfWeek);
  const [, end] = getWeekBoundary(lastDayOfMonth(firstOfMonth), firstOfWeek);
  return { start, end };
}

export function getWeeks(firstOfMonth: Date, firstOfWeek: number): Date[][] {
  const { start, end } = getGridRange(firstOfMonth, firstOfWeek);
  const weeks: Date[][] = [];
  getDatesFromRange(start, end, (day) => {
    // The grid starts on firstOfWeek, so a week is open before the first day is added.
    if (day.getDay() === firstOfWeek) weeks.push([]);
    weeks.at(-1)?.push(day);
  });
  return weeks;
}
