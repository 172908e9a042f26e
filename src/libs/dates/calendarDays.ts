import type { DateText } from '../types/dateText';

const MS_PER_DAY = 86_400_000;
const DATE_TEXT = /^\d{4}-\d\d-\d\d$/;

/** Whole days since 1970-01-01, free of time zones; NaN for a text that is no calendar day. */
export function toEpochDay(date: DateText): number {
  if (!DATE_TEXT.test(date)) return Number.NaN;
  const epochDay = Date.parse(date) / MS_PER_DAY;
  // Some engines read a 30 February as a day of March.
  return toDateText(epochDay) === date ? epochDay : Number.NaN;
}

/** The empty text for a number that is no day of the years 0 to 9999. */
export function toDateText(epochDay: number): DateText {
  const date = new Date(epochDay * MS_PER_DAY);
  const year = date.getUTCFullYear();
  const isDay = Number.isInteger(epochDay) && year >= 0 && year <= 9999;
  return isDay ? date.toISOString().slice(0, 10) : '';
}

/** The same day of a later month, or that month's last day when it is shorter. */
export function addMonthsToEpochDay(epochDay: number, months: number): number {
  const date = new Date(epochDay * MS_PER_DAY);
  const dayOfMonth = date.getUTCDate();
  date.setUTCMonth(date.getUTCMonth() + months + 1, 0);
  date.setUTCDate(Math.min(dayOfMonth, date.getUTCDate()));
  return date.getTime() / MS_PER_DAY;
}
