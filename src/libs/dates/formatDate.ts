import { format } from 'date-fns';
import { getMoment } from './getMoment';

const MAX_TEXTS = 5000;
const texts = new Map<string, string>();

/** A text "YYYY-MM-DD" is the same day in every time zone. */
export const formatDate = (date: Date | string, pattern = 'yyyy-MM-dd'): string => {
  const key = `${typeof date === 'string' ? date : date.getTime()}_${pattern}`;
  let text = texts.get(key);
  if (text === undefined) {
    text = format(getMoment(date), pattern);
    // Those who ask for the present moment again and again would fill the memory.
    if (texts.size >= MAX_TEXTS) texts.clear();
    texts.set(key, text);
  }
  return text;
};

/** As in "05 Mar 2024". */
export const getDateString = (date: Date | string): string => formatDate(date, 'dd MMM yyyy');
