/*
 * Holds the two months that the calendars show and moves them by arrow, month or year. Arrows stop
 * at the enabled range and at the other calendar, whereas a chosen month or year pushes the other
 * calendar along.
 */
import {
  addMonths,
  isSameMonth,
  lastDayOfMonth,
  max,
  min,
  setMonth,
  setYear,
  startOfMonth,
} from 'date-fns';
import { useState } from 'react';
import type { DateRange } from './DateRange';

/** The first days of two months side by side; the second is always the later one. */
export function useShownMonths(value: DateRange, enabledRange: Partial<DateRange>) {
  // Read on the first render only; a later value doesn't move the calendars.
  const [months, setMonths] = useState(() => {
    const start = startOfMonth(value.start);
    const end = startOfMonth(value.end);
    return { start, end: isSameMonth(start, end) ? addMonths(start, 1) : end };
  });

  const getMonth = (isEndCalendar: boolean) => (isEndCalendar ? months.end : months.start);

  const canMove = (count: 1 | -1, isEndCalendar: boolean) => {
    const month = addMonths(getMonth(isEndCalendar), count);
    // The month's last day counts here, so a month that is only partly enabled can still be
    // reached.
    if (enabledRange.start && count < 0 && lastDayOfMonth(month) < enabledRange.start) return false;
    if (enabledRange.end && count > 0 && month > enabledRange.end) return false;
    // The months may not meet: with March and April shown, the right one can't go back, nor the
    // left one forward.
    return isEndCalendar ? month > months.start : month < months.end;
  };

  /** The other calendar makes way. */
  const showMonth = (month: Date, isEndCalendar: boolean) => {
    // The other month moves only if it must: May on the left turns April on the right into June,
    // but leaves August.
    setMonths(
      isEndCalendar
        ? { start: min([months.start, addMonths(month, -1)]), end: month }
        : { start: month, end: max([months.end, addMonths(month, 1)]) },
    );
  };

  const move = (count: 1 | -1, isEndCalendar: boolean) => {
    if (canMove(count, isEndCalendar)) {
      showMonth(addMonths(getMonth(isEndCalendar), count), isEndCalendar);
    }
  };

  const changeMonth = (month: number, isEndCalendar: boolean) =>
    showMonth(setMonth(getMonth(isEndCalendar), month), isEndCalendar);

  const changeYear = (year: number, isEndCalendar: boolean) => {
    const { start, end } = enabledRange;
    let month = setYear(getMonth(isEndCalendar), year);
    // A start month outside the limits falls back to the nearest enabled one: with days enabled
    // from 10 March 2025, going from January 2024 to 2025 shows March.
    if (!isEndCalendar && start && month < start) month = startOfMonth(start);
    else if (!isEndCalendar && end && month > end) month = startOfMonth(end);
    showMonth(month, isEndCalendar);
  };

  return { getMonth, canMove, move, changeMonth, changeYear };
}
