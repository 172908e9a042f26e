import { addDaysToDateText } from '../dates/dateText';
import type { DateText } from '../types/dateText';

/** From the first day of a time range to its last. */
export const MAX_DAYS = 92;

export const calculateMaxEndDate = (startDate: DateText) => addDaysToDateText(startDate, MAX_DAYS);
export const calculateMinStartDate = (endDate: DateText) => addDaysToDateText(endDate, -MAX_DAYS);
