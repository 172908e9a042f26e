import { addMonths, differenceInCalendarDays, isFirstDayOfMonth, startOfMonth } from 'date-fns';

/** `offset` in days from the range's start. */
export type MonthOffset = { offset: number; firstDayOfMonth: Date };

/** The months that begin in the range. */
export const buildMonthOffsets = (startDate: Date, endDate: Date): MonthOffset[] => {
  const months: MonthOffset[] = [];
  let month = isFirstDayOfMonth(startDate) ? startDate : startOfMonth(addMonths(startDate, 1));
  while (month <= endDate) {
    months.push({
      offset: differenceInCalendarDays(month, startDate),
      firstDayOfMonth: month,
    });
    month = addMonths(month, 1);
  }
  return months;
};
