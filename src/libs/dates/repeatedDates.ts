import type { DateText } from '../types/dateText';
import type { RepeatState } from '../types/repeatState';
import type { DatesManager } from './DatesManager';

export interface RepeatableEntity {
  start_date: DateText;
  end_date: DateText;
  repeat_state?: RepeatState | null;
  repeat_end_date?: DateText | null;
}

/** Day numbers, both included. */
export interface DayRange {
  start: number;
  end: number;
}

/** The later occurrences; the record's own days are not among them. */
export function getRepeatedDates(dates: DatesManager, entity: RepeatableEntity): DayRange[] {
  const { start_date, end_date, repeat_state, repeat_end_date } = entity;
  if (!repeat_state || !repeat_end_date) return [];
  const length = dates.diffDays(start_date, end_date);
  return dates.getRepeatStarts(repeat_state, start_date, repeat_end_date).map((date) => {
    const start = dates.toNum(date);
    return { start, end: start + length };
  });
}

const getOccurrences = (dates: DatesManager, entity: RepeatableEntity): DayRange[] => {
  const own = { start: dates.toNum(entity.start_date), end: dates.toNum(entity.end_date) };
  return [own, ...getRepeatedDates(dates, entity)];
};

/** A day that two occurrences share is called twice. */
export function forEachEntityDate(
  dates: DatesManager,
  entity: RepeatableEntity,
  callback: (dayNumber: number) => void,
): void {
  for (const { start, end } of getOccurrences(dates, entity)) {
    for (let num = start; num <= end; num++) callback(num);
  }
}

/** A record without an end lies on its first day alone, one without a start on none. */
export function isEntityOnDate(
  dates: DatesManager,
  entity: { [Field in keyof RepeatableEntity]?: RepeatableEntity[Field] | null },
  date: DateText,
): boolean {
  const { start_date } = entity;
  if (!start_date) return false;
  const day = dates.toNum(date);
  const end_date = entity.end_date || start_date;
  const occurrences = getOccurrences(dates, { ...entity, start_date, end_date });
  return occurrences.some(({ start, end }) => start <= day && day <= end);
}

/** For date texts or day numbers; the ends belong to their ranges. */
export function getAreDatesOverlapping<T extends DateText | number>(
  startDateA: T,
  endDateA: T,
  startDateB: T,
  endDateB: T,
): boolean {
  return startDateA <= endDateB && startDateB <= endDateA;
}

/** Cheap, and never a wrong no; a yes can still prove empty once the occurrences are worked out. */
export function speculativelyCheckIfRepeatableEntityIntersectsWithDateRange(
  entity: RepeatableEntity,
  dates: DatesManager,
  startDate: DateText,
  endDate: DateText = startDate,
): boolean {
  if (!entity.repeat_end_date) return false;
  const length = dates.diffDays(entity.start_date, entity.end_date);
  const lastPossibleEnd = dates.addDays(entity.repeat_end_date, length);
  return getAreDatesOverlapping(entity.start_date, lastPossibleEnd, startDate, endDate);
}
