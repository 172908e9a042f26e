import type { DatesManager } from '@/libs/dates/DatesManager';
import type { DayRange } from '@/libs/dates/repeatedDates';
import type { Person } from '@/libs/types/person';

export const isOutsideRange = ({ start, end }: DayRange, day: number): boolean =>
  day < start || day > end;

/** The part of the range in which the person is employed, in day numbers. */
export const getPersonInsightRange = (
  dates: Pick<DatesManager, 'toNum'>,
  { start_date, end_date }: Partial<Pick<Person, 'start_date' | 'end_date'>>,
  start: number,
  end: number,
): DayRange => ({
  start: start_date ? Math.max(start, dates.toNum(start_date)) : start,
  end: end_date ? Math.min(end, dates.toNum(end_date)) : end,
});
