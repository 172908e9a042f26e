/*
 * Turns a date or a range into a short text that leaves out the year where it is the current one.
 * Years are compared in local time, and the texts come from `formatDate`. The last function picks
 * between the other two: two different dates make a range, anything less a single date.
 */
import type { DateText } from '../types/dateText';
import { formatDate } from './formatDate';
import { getMoment } from './getMoment';

type DateRange = {
  start: DateText;
  end?: DateText;
  includeYear?: boolean;
  dateFormat?: string;
  fullDateFormat?: string;
};

const getYear = (date: DateText) => getMoment(date).getFullYear();
const getCurrentYear = () => new Date().getFullYear();

/** "Custom" in place of a range that can't be told without years, unless they are wanted. */
export const getDateRangeText = ({
  start,
  end = start,
  includeYear = false,
  dateFormat = 'd MMM',
  fullDateFormat = 'd MMM yy',
}: DateRange): string => {
  const isOneYear = getYear(start) === getYear(end);
  // An end in the current year is not enough: 2023-12-28 to 2024-01-03 still needs both years.
  const isEndPlain = isOneYear && getYear(end) === getCurrentYear();
  if (!isEndPlain && !includeYear) return 'Custom';

  // Within one year only the end carries it, as in "2 Jun - 10 Jun 23".
  const startText = formatDate(start, isOneYear ? dateFormat : fullDateFormat);
  const endText = formatDate(end, isEndPlain ? dateFormat : fullDateFormat);
  // The end's text is the one to keep, since only it has the year when a single past day is given.
  // Different days can also share a text, as with the pattern "MMM".
  return start === end || startText === endText ? endText : `${startText} - ${endText}`;
};

export const formatDateWithYearIfNotCurrent = (
  date: DateText,
  pattern = 'd MMM',
  patternWithYear = 'd MMM yyyy',
): string => formatDate(date, getYear(date) === getCurrentYear() ? pattern : patternWithYear);

/** The patterns are those of a single date; a range writes its years with two digits. */
export const formatDateRangeWithYearIfNotCurrent = (
  start?: DateText | null,
  end?: DateText | null,
  pattern?: string,
  patternWithYear?: string,
): string | undefined => {
  if (start && end && start !== end) return getDateRangeText({ start, end, includeYear: true });
  const date = start || end;
  // Patterns left undefined fall back to the defaults of the single-date function.
  return date ? formatDateWithYearIfNotCurrent(date, pattern, patternWithYear) : undefined;
};
