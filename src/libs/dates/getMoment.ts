import { parse } from 'date-fns';

const CALENDAR_DAY = /^\d{4}-\d{1,2}-\d{1,2}$/;

/**
 * A date of its own for a date, a time in milliseconds or a text; a day's text is its local
 * midnight, and what can't be read gives an invalid date. The pattern is one of date-fns; unless
 * `strict`, a text that doesn't fit it is read as the platform reads dates.
 */
export const getMoment = (
  date: Date | number | string | null = new Date(),
  strict = true,
  pattern?: string,
): Date => {
  if (date === null) return new Date(Number.NaN);
  if (typeof date !== 'string') return new Date(date);
  if (CALENDAR_DAY.test(date)) return parse(date, 'yyyy-M-d', new Date());
  if (!pattern) return new Date(date);
  const parsed = parse(date, pattern, new Date());
  return strict || !Number.isNaN(parsed.getTime()) ? parsed : new Date(date);
};
