/*
 * Turns one day and the picker's current choices into the flags that a calendar cell is drawn
 * from. The value counts either as a single date or as a range, so its two kinds of flags exclude
 * each other, while the highlight is worked out separately.
 */
import { isDate, isSameDay, isToday } from 'date-fns';
import type { DayFlags } from './CalendarDate';
import type { DateRange } from './DateRange';
import { containsDate, isMomentRange } from './momentRanges';

export type DaySources = {
  value?: Date | DateRange | null;
  highlightedDate?: Date | null;
  highlightedRange?: DateRange | null;
  /** Another range is being chosen: the value isn't drawn. */
  hideSelection?: boolean;
  isDateDisabled: (date: Date) => boolean;
  isDateInLockPeriod?: (date: Date) => boolean;
  hasLockPeriodAccess?: (date: Date) => boolean;
};

export function getDayFlags(day: Date, sources: DaySources): DayFlags {
  const { highlightedDate, highlightedRange } = sources;
  // Only the value is hidden; the highlight still shows the range being chosen.
  const value = sources.hideSelection ? undefined : sources.value;
  // containsDate compares times, not days, with both ends included. The start and end flags below
  // depend on this check, and a range of one day sets both.
  const selectedRange = isMomentRange(value) && containsDate(value, day) ? value : undefined;
  return {
    isToday: isToday(day),
    isDisabled: sources.isDateDisabled(day),
    isSelectedDate: isDate(value) && isSameDay(value, day),
    isInSelectedRange: !!selectedRange,
    isSelectedRangeStart: !!selectedRange && isSameDay(selectedRange.start, day),
    isSelectedRangeEnd: !!selectedRange && isSameDay(selectedRange.end, day),
    isHighlightedDate: !!highlightedDate && isSameDay(highlightedDate, day),
    isInHighlightedRange: !!highlightedRange && containsDate(highlightedRange, day),
    isHighlightedRangeStart: !!highlightedRange && isSameDay(highlightedRange.start, day),
    isHighlightedRangeEnd: !!highlightedRange && isSameDay(highlightedRange.end, day),
    isInLockPeriod: !!sources.isDateInLockPeriod?.(day),
    hasLockPeriodAccess: !!sources.hasLockPeriodAccess?.(day),
  };
}
