import { addDays, lightFormat } from 'date-fns';
import type { DateText } from '../types/dateText';
import { toEpochDay } from './calendarDays';

export const DATE_TEXT_PATTERN = 'yyyy-MM-dd';

/** Local midnight of the day; an invalid date for any other text. */
export function parseTavroDate(text: DateText): Date {
  if (Number.isNaN(toEpochDay(text))) return new Date(Number.NaN);
  const date = new Date(0);
  date.setFullYear(Number(text.slice(0, 4)), Number(text.slice(5, 7)) - 1, Number(text.slice(8)));
  date.setHours(0, 0, 0, 0);
  return date;
}

/** The local day of the date; throws for an invalid one. */
export function formatToTavroDate(date: Date): DateText {
  return lightFormat(date, DATE_TEXT_PATTERN);
}

/** Throws for a text that is no day. */
export function addDaysToDateText(date: DateText, days: number): DateText {
  return formatToTavroDate(addDays(parseTavroDate(date), days));
}
