import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DateText } from '@/libs/types/dateText';
import { clamp } from '../../lib/math';

/** `numDays` is how many days of a week the grid shows. */
type ShownWeek = { dates: DatesManager; numDays: number };

/** Shown days from the first week column up to the date, without it. */
export const countDaysBefore = ({ dates, numDays }: ShownWeek, date: DateText): number => {
  const [column, position] = dates.toDescriptor(date);
  return column * numDays + clamp(position, 0, numDays);
};

/** The week columns that a grid lays out side by side. */
export type GridColumns = ShownWeek & { baseColOffset: number; dayWidth: number };

/** The day that stands so many pixels right of the grid's beginning; the empty text for none. */
export const getDayAt = (grid: GridColumns, left: number): DateText => {
  const { baseColOffset, dates, dayWidth, numDays } = grid;
  const day = Math.floor(left / dayWidth);
  const week = Math.floor(day / numDays);
  return dates.fromDescriptor(baseColOffset + week, day - week * numDays);
};

/** Where a day begins; one that isn't shown has the place of the next. */
export const getLeftOfDay = (grid: GridColumns, date: DateText): number =>
  (countDaysBefore(grid, date) - grid.baseColOffset * grid.numDays) * grid.dayWidth;
