import { addDays, differenceInCalendarDays, startOfDay } from 'date-fns';
import type { DateText, GivenDate } from '../types/dateText';
import { parseTavroDate } from './dateText';

/** The start of the day. */
export const toLocalDay = (value: GivenDate) =>
  typeof value === 'string' ? parseTavroDate(value) : startOfDay(value);

// Where clocks change at midnight, a day begins at one o'clock and the next one at midnight again.
const daysAfter = (day: Date, count: number) => startOfDay(addDays(day, count));

/** Calls back with every day from start to end, both included. */
export function getDatesFromRange(
  start: GivenDate,
  end: GivenDate,
  callback: (day: Date) => void,
): void {
  const first = toLocalDay(start);
  const length = differenceInCalendarDays(toLocalDay(end), first);
  for (let count = 0; count <= length; count++) callback(daysAfter(first, count));
}

/** The first and the last day of the week that contains the value; `firstOfWeek` 0 is Sunday. */
export function getWeekBoundary(value: GivenDate, firstOfWeek = 0): [Date, Date] {
  const day = toLocalDay(value);
  const first = daysAfter(day, -((day.getDay() - firstOfWeek + 7) % 7));
  return [first, daysAfter(first, 6)];
}

type MaybeDate = DateText | null | undefined;

/** The earlier date, or the only one. */
export const getMinDate = (first: MaybeDate, second: MaybeDate): MaybeDate => {
  if (!first || !second) return first || second;
  return first < second ? first : second;
};

/** The later date, or the only one. */
export const getMaxDate = (first: MaybeDate, second: MaybeDate): MaybeDate => {
  if (!first || !second) return first || second;
  return first > second ? first : second;
};
