import type { DateText } from '../types/dateText';
import type { RepeatState } from '../types/repeatState';

/** Week column, and the day's place among the visible days of that week. */
export type DateDescriptor = [column: number, position: number];

export interface DatesSettings {
  mondayStart: boolean;
  /** Days hidden at the start and at the end of every week. */
  leftHiddenDays: number;
  rightHiddenDays: number;
}

/**
 * Day numbers are consecutive, day 0 begins the week of 2010-01-01, and week column c holds the
 * days 7c to 7c + 6. Converting a text that is no calendar day throws.
 */
export interface DatesManager {
  toNum(date: DateText): number;
  /** The empty text for a number that is no day; so does `fromDescriptor`. */
  fromNum(num: number): DateText;
  /** The position is negative, or beyond the last visible day, for a hidden day. */
  toDescriptor(date: DateText): DateDescriptor;
  fromDescriptor(column: number, position: number): DateText;
  addDays(date: DateText, days: number): DateText;
  diffDays(from: DateText, to: DateText): number;
  min(a: DateText, b: DateText): DateText;
  max(a: DateText, b: DateText): DateText;
  /** The week column of the clock's current day. */
  getCurrentWeek(): number;
  /** The position of `toDescriptor`. */
  toDayOfWeek(date: DateText): number;
  /** "Mon" */
  toDayString(date: DateText): string;
  extractDay(date: DateText): number;
  /** "Jan" */
  toMonthShort(date: DateText): string;
  /** ISO weeks when weeks start on Monday, else week 1 is the one with 1 January. */
  toWeekOfYear(date: DateText): number;
  /** Converts the days of these week columns ahead of their use. */
  ensureRange(firstColumn: number, lastColumn: number): void;
  /** The visible days from `from` up to, but without, `to`. */
  extractVisibleRange(from: DateText, to: DateText): DateText[];
  serialize(): DatesSettings;
  /** Later occurrences only, the last one on `repeatEndDate` at the latest. */
  getRepeatStarts(
    repeatState: RepeatState,
    startDate: DateText,
    repeatEndDate: DateText,
  ): DateText[];
}
