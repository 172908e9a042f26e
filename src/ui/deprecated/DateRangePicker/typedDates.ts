import { addDays, format, isValid, parse, startOfDay } from 'date-fns';

// The years around those that may be typed.
export const TAVRO_MIN_YEAR = 1971;
export const TAVRO_MAX_YEAR = 2099;

const PATTERN = 'dd MMM yyyy';

/** Such as "05 Mar 2025", with the month's name in the language of all dates. */
export const formatTypedDate = (date: Date): string => format(date, PATTERN);

/** The start of the day; nothing for a text that is not, or not yet, a day that may be chosen. */
export function parseTypedDate(text: string, minimumDate?: Date | null): Date | undefined {
  const typed = text.trim().toLowerCase();
  const date = parse(typed, PATTERN, startOfDay(new Date()));
  // Half a year or "5 Mar" can be read as well.
  if (!isValid(date) || formatTypedDate(date).toLowerCase() !== typed) return undefined;
  const year = date.getFullYear();
  if (year <= TAVRO_MIN_YEAR || year >= TAVRO_MAX_YEAR) return undefined;
  return minimumDate && date < startOfDay(minimumDate) ? undefined : date;
}

/** How far the arrow keys lead. */
export const DAYS_BY_KEY: Partial<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: -7,
  ArrowDown: 7,
};

/** Where an arrow key leads from a day, as in a calendar; nothing for other keys. */
export function getArrowDate(key: string, date: Date): Date | undefined {
  const days = DAYS_BY_KEY[key];
  return days ? startOfDay(addDays(date, days)) : undefined;
}
