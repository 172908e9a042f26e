import { addDays } from 'date-fns';
import { formatToTavroDate, parseTavroDate } from '../dates/dateText';
import type { DateText } from '../types/dateText';

/** From the first day of a time range to its last. */
export const MAX_DAYS = 92;

const daysAway = (date: DateText, days: number) =>
  formatToTavroDate(addDays(parseTavroDate(date), days));

export const calculateMaxEndDate = (startDate: DateText) => daysAway(startDate, MAX_DAYS);
export const calculateMinStartDate = (endDate: DateText) => daysAway(endDate, -MAX_DAYS);
