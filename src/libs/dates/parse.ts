import { parse as parseByPattern } from 'date-fns';
import { DATE_TEXT_PATTERN, parseTavroDate } from './dateText';

/** The local date of a text; fields that the pattern lacks come from the base date. */
export const parse = (text: string, pattern = DATE_TEXT_PATTERN, base = new Date()): Date =>
  pattern === DATE_TEXT_PATTERN ? parseTavroDate(text) : parseByPattern(text, pattern, base);
