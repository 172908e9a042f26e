/*
 * Converts between date texts, consecutive day numbers and week columns, and builds the other date
 * operations on top. Both directions pass through `remember`, which fills two tables, so a day is
 * parsed or formatted once and looked up afterwards. `toParts` is the entry for texts and throws
 * for a wrong one; `fromNum` is the entry for numbers and answers with the empty text. Hidden days
 * affect positions and visible ranges, but not the numbers.
 */
import { format, getWeek } from 'date-fns';
import type { DateText } from '../types/dateText';
import { toDateText, toEpochDay } from './calendarDays';
import type { DateDescriptor, DatesManager, DatesSettings } from './DatesManager';
import { parseTavroDate } from './dateText';
import { getTodaysDate } from './getTodaysDate';
import { getRepeatStartDays } from './repeatStarts';

/** The pattern of a short month name. */
export const MONTH_SHORT = 'MMM';
const WEEKDAY_SHORT = 'EEE';

/**
 * A Sunday, five days before 2010-01-01; that Friday is therefore day 5, or day 4 when weeks start
 * on Monday.
 */
const SUNDAY_DAY_ZERO = toEpochDay('2009-12-27');

interface DateParts {
  num: number;
  column: number;
  dayOfWeek: number;
}

/** Conversion tables, valid for one week start and filled as dates are converted. */
export interface DatesCache {
  /**
   * The other week start shifts every number by one, so a filled cache must not be used with it.
   */
  mondayStart: boolean;
  /** Days before day 0 stand under negative keys. */
  numToDate: DateText[];
  dateToParts: Map<DateText, DateParts>;
}

export function createDatesCache(mondayStart: boolean): DatesCache {
  return { mondayStart, numToDate: [], dateToParts: new Map() };
}

/**
 * Tables passed in are filled in place, so several managers can share them if their `mondayStart`
 * is the same. Their hidden days may differ, because the tables hold no positions. Without tables,
 * each call gets its own.
 */
export function datesCreator({
  mondayStart = false,
  leftHiddenDays = 0,
  rightHiddenDays = 0,
  numToDate = [],
  dateToParts = new Map(),
}: Partial<DatesSettings & DatesCache> = {}): DatesManager {
  const dayZero = SUNDAY_DAY_ZERO + (mondayStart ? 1 : 0);
  // Counted from the start of the full week: with one day hidden at the end it is 5.
  const lastVisibleDay = 6 - rightHiddenDays;

  function remember(date: DateText, num: number): DateParts {
    const column = Math.floor(num / 7);
    // Rounding down keeps days before day 0 in order: day -1 falls in column -1 with `dayOfWeek`
    // 6, where a plain remainder would be negative.
    const parts = { num, column, dayOfWeek: num - 7 * column };
    dateToParts.set(date, parts);
    numToDate[num] = date;
    return parts;
  }

  function toParts(date: DateText): DateParts {
    const known = dateToParts.get(date);
    if (known) return known;
    const epochDay = toEpochDay(date);
    if (Number.isNaN(epochDay)) throw new RangeError(`Not a calendar day: "${date}"`);
    return remember(date, epochDay - dayZero);
  }

  const toNum = (date: DateText) => toParts(date).num;

  function fromNum(num: number): DateText {
    const known = numToDate[num];
    if (known !== undefined) return known;
    const date = toDateText(num + dayZero);
    // The empty text is not remembered; it would stand in the table as if it were a date.
    if (date) remember(date, num);
    return date;
  }

  function toDescriptor(date: DateText): DateDescriptor {
    const { column, dayOfWeek } = toParts(date);
    // With one day hidden at the start, the first day of the week gets position -1 and the second
    // gets 0.
    return [column, dayOfWeek - leftHiddenDays];
  }

  return {
    toNum,
    fromNum,
    toDescriptor,
    // Undoes `toDescriptor`: with one hidden day at the start, column 1 and position 0 lead to day
    // 8.
    fromDescriptor: (column, position) => fromNum(7 * column + leftHiddenDays + position),
    addDays: (date, days) => fromNum(toNum(date) + days),
    diffDays: (from, to) => toNum(to) - toNum(from),
    // Year, month and day have fixed widths, so comparing the texts compares the dates, with no
    // conversion or check.
    min(a, b) {
      if (a < b) return a;
      return b;
    },
    max(a, b) {
      if (a > b) return a;
      return b;
    },
    getCurrentWeek: () => toParts(getTodaysDate()).column,
    toDayOfWeek: (date) => toDescriptor(date)[1],
    toDayString: (date) => format(parseTavroDate(date), WEEKDAY_SHORT),
    extractDay: (date) => parseTavroDate(date).getDate(),
    toMonthShort: (date) => format(parseTavroDate(date), MONTH_SHORT),
    toWeekOfYear: (date) =>
      getWeek(parseTavroDate(date), {
        weekStartsOn: mondayStart ? 1 : 0,
        firstWeekContainsDate: mondayStart ? 4 : 1,
      }),
    ensureRange(firstColumn, lastColumn) {
      // The last column is included: columns 2 to 3 cover days 14 to 27.
      for (let num = 7 * firstColumn; num < 7 * (lastColumn + 1); num++) fromNum(num);
    },
    extractVisibleRange(from, to) {
      const dates: DateText[] = [];
      // Converted before the loop, so a wrong end date throws even if the range is empty.
      const end = toNum(to);
      for (let num = toNum(from); num < end; num++) {
        const date = fromNum(num);
        // A lookup by now, since `fromNum` has just remembered the day.
        const { dayOfWeek } = toParts(date);
        if (dayOfWeek >= leftHiddenDays && dayOfWeek <= lastVisibleDay) dates.push(date);
      }
      return dates;
    },
    serialize: () => ({ mondayStart, leftHiddenDays, rightHiddenDays }),
    // The repeat rules count in days since 1970, so both dates are shifted by `dayZero` on the way
    // in and the results back by the same amount.
    getRepeatStarts: (repeatState, startDate, repeatEndDate) =>
      getRepeatStartDays(
        repeatState,
        toNum(startDate) + dayZero,
        toNum(repeatEndDate) + dayZero,
      ).map((epochDay) => fromNum(epochDay - dayZero)),
  };
}
