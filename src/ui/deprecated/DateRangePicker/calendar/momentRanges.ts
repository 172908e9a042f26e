import { isDate, isSameDay } from 'date-fns';
import type { DateRange } from './DateRange';

export function isMomentRange(value: unknown): value is DateRange {
  if (typeof value !== 'object' || value === null) return false;
  return 'start' in value && 'end' in value && isDate(value.start) && isDate(value.end);
}

/** Whether both are ranges over the same days. */
export const areMomentRangesEqual = (r1: unknown, r2: unknown): boolean =>
  isMomentRange(r1) &&
  isMomentRange(r2) &&
  isSameDay(r1.start, r2.start) &&
  isSameDay(r1.end, r2.end);

/** Both ends belong to the range. */
export const containsDate = ({ start, end }: DateRange, date: Date): boolean =>
  start <= date && date <= end;

/** Ranges that only touch don't intersect. */
export const doRangesIntersect = (a: DateRange, b: DateRange): boolean =>
  a.start < b.end && b.start < a.end;
