/*
 * Keeps the months of two calendars as plain numbers and works out which to show first, after a
 * choice, and within the days that may be picked. Dates made from these numbers are the first of a
 * month at midnight, which the comparisons here rely on.
 */
import { addMonths, isDate, lastDayOfMonth, startOfMonth } from 'date-fns';
import type { DateRange } from './DateRange';
import type { DateRangePickerProps } from './DateRangePickerProps';
import { isMomentRange } from './momentRanges';

/** The months of both calendars; 0 is January. */
export type ShownMonths = { year: number; month: number; endYear: number; endMonth: number };

export const getStartMonth = ({ year, month }: Pick<ShownMonths, 'year' | 'month'>) =>
  new Date(year, month);

export const getEndMonth = ({ endYear, endMonth }: ShownMonths) => new Date(endYear, endMonth);

export const toStartMonth = (date: Date) => ({ year: date.getFullYear(), month: date.getMonth() });

export const toEndMonth = (date: Date) => ({
  endYear: date.getFullYear(),
  endMonth: date.getMonth(),
});

type MonthProps = Pick<
  DateRangePickerProps,
  'value' | 'initialYear' | 'initialMonth' | 'initialFromValue'
>;

/** The value's month, else the one that the owner names. */
export function getYearMonthProps({ value, initialYear, initialMonth }: MonthProps) {
  const date = isMomentRange(value) ? value.start : value;
  return isDate(date) ? toStartMonth(date) : { year: initialYear, month: initialMonth };
}

export function getFirstMonths(props: MonthProps): ShownMonths {
  const { value, initialFromValue } = props;
  const { year, month } = getYearMonthProps(
    initialFromValue ? props : { ...props, value: undefined },
  );
  // January is 0, so a test for truth would lose it. If either number is missing, the current
  // month is used.
  const isNamed = Number.isInteger(year) && Number.isInteger(month);
  const start = isNamed ? new Date(Number(year), Number(month)) : startOfMonth(new Date());
  const valueEnd = initialFromValue && isMomentRange(value) ? startOfMonth(value.end) : start;
  // A value from 10 to 20 March gives no later end month, so the second calendar shows April.
  return {
    ...toStartMonth(start),
    ...toEndMonth(valueEnd > start ? valueEnd : addMonths(start, 1)),
  };
}

/** The other calendar makes way: the end stays at least a month after the start. */
export function showMonth(months: ShownMonths, shown: Date, isEndCalendar: boolean): ShownMonths {
  // With March on the left, choosing March on the right moves the left one to February. Spreading
  // false adds nothing.
  if (isEndCalendar) {
    const isFree = getStartMonth(months) < shown;
    return { ...months, ...toEndMonth(shown), ...(!isFree && toStartMonth(addMonths(shown, -1))) };
  }
  const isFree = getEndMonth(months) > shown;
  return { ...months, ...toStartMonth(shown), ...(!isFree && toEndMonth(addMonths(shown, 1))) };
}

/** The month itself, or the nearest one in which a day may be picked. */
export function moveMonthInto(month: Date, { start, end }: DateRange): Date {
  if (month < start) return startOfMonth(start);
  // The next month's first day is compared, so a month stays if the limit lies beyond it;
  // otherwise the limit's own month is taken.
  return addMonths(month, 1) > end ? startOfMonth(end) : month;
}

/**
 * One free day is enough: a start on 31 March still lets April page back.
 */
export const hasDaysBefore = (month: Date, { start }: DateRange) =>
  lastDayOfMonth(addMonths(month, -1)) >= start;

export const hasDaysAfter = (month: Date, { end }: DateRange) => addMonths(month, 1) <= end;
