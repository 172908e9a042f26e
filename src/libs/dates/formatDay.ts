import { format, isValid } from 'date-fns';
import { parseTavroDate } from './dateText';
import { getMoment } from './getMoment';

/** A day's text is its local midnight; an invalid date for what is no date. */
export const readDate = (value: unknown): Date => {
  if (typeof value === 'string') {
    // Feeds read thousands of these, and the general reader takes its time.
    const day = parseTavroDate(value);
    return isValid(day) ? day : getMoment(value);
  }
  return getMoment(value instanceof Date || typeof value === 'number' ? value : null);
};

/** As in "Mar 05 2024"; null for what is no date. */
export const formatDay = (value: unknown): string | null => {
  const date = readDate(value);
  return isValid(date) ? format(date, 'MMM dd yyyy') : null;
};
