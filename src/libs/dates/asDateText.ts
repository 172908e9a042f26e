import type { DateText, GivenDate } from '../types/dateText';
import { formatToTavroDate } from './dateText';

/** The day alone, of a date or of a text that begins with one. */
export const asDateText = (date: GivenDate): DateText =>
  typeof date === 'string' ? date.slice(0, 10) : formatToTavroDate(date);
