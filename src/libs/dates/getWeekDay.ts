import type { DateText } from '../types/dateText';
import type { DatesManager } from './DatesManager';

/** 0 is Sunday, the order in which a week's work hours are stored. */
export function getWeekDay(dates: DatesManager, date: DateText): number {
  const num = dates.toNum(date) + (dates.serialize().mondayStart ? 1 : 0);
  return ((num % 7) + 7) % 7;
}
