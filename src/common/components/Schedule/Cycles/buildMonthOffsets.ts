import { addMonths, isFirstDayOfMonth, startOfMonth } from 'date-fns';
import { type CountDays, countCalendarDays } from './countCalendarDays';

/** `offset` in days from the range's start. */
export type MonthOffset = { offset: number; firstDayOfMonth: Date };

/** The months that begin in the range. */
export const buildMonthOffsets = (
  startDate: Date,
  endDate: Date,
  countDays: CountDays = countCalendarDays,
): MonthOffset[] => {
  const months: MonthOffset[] = [];
  let month = isFirstDayOfMonth(startDate) ? startDate : startOfMonth(addMonths(startDate, 1));
  while (month <= endDate) {
    months.push({
      offset: countDays(startDate, month),
      firstDayOfMonth: month,
    });
    month = addMonths(month, 1);
  }
  return months;
};
