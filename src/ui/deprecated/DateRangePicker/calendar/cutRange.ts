import { addDays, max, min, startOfDay } from 'date-fns';
import { toLocalDay } from '@/libs/dates/dateRanges';
import type { GivenDate } from '@/libs/types/dateText';
import type { DateRange } from './DateRange';
import type { DateRangePickerProps } from './DateRangePickerProps';
import type { DateState } from './dateStates';
import { doRangesIntersect } from './momentRanges';

/** Leaves what lies between the first click and the nearest state that can't be picked. */
export function cutAtStates(
  range: DateRange,
  blocked: readonly DateState[],
  forwards: boolean,
): DateRange {
  const isInTheWay = (state: DateState) => doRangesIntersect(state.range, range);
  if (forwards) return { ...range, end: blocked.find(isInTheWay)?.range.start ?? range.end };
  return { ...range, start: blocked.findLast(isInTheWay)?.range.end ?? range.start };
}

export const moveInto = (range: DateRange, enabled: DateRange): DateRange => ({
  start: max([range.start, enabled.start]),
  end: min([range.end, enabled.end]),
});

/** The day after the last locked one. */
export const getFirstFreeDay = (lastLocked: GivenDate): Date =>
  startOfDay(addDays(toLocalDay(lastLocked), 1));

type Lock = Pick<DateRangePickerProps, 'lockPeriod' | 'hasLockPeriodAccess'>;

/** Begins a range after the locked days, where the user has no access to them. */
export function cutAtLock(range: DateRange, { lockPeriod, hasLockPeriodAccess }: Lock): DateRange {
  const latest = lockPeriod?.latest;
  if (!latest || !hasLockPeriodAccess || hasLockPeriodAccess(range.start)) return range;
  const firstFree = getFirstFreeDay(latest);
  return range.start < firstFree && firstFree <= range.end ? { ...range, start: firstFree } : range;
}
