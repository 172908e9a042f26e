/*
 * Lists the days on which a repeated record starts again, from the day after its first start up to
 * and including the last day. Two tables translate the repeat state into a step of weeks or of
 * months, and a state in neither gives an empty list.
 */
import { RepeatState } from '../types/repeatState';
import { addMonthsToEpochDay } from './calendarDays';

type Intervals = Partial<Record<RepeatState, number>>;

const WEEKS_BETWEEN: Intervals = {
  [RepeatState.Weekly]: 1,
  [RepeatState.EveryTwoWeeks]: 2,
  [RepeatState.EveryThreeWeeks]: 3,
  [RepeatState.EverySixWeeks]: 6,
};

const MONTHS_BETWEEN: Intervals = {
  [RepeatState.Monthly]: 1,
  [RepeatState.EveryTwoMonths]: 2,
  [RepeatState.EveryThreeMonths]: 3,
  [RepeatState.EverySixMonths]: 6,
  [RepeatState.Yearly]: 12,
};

/** In days since 1970-01-01. Months count from the first occurrence, so a 31st comes back. */
export function getRepeatStartDays(
  repeatState: RepeatState,
  firstDay: number,
  lastDay: number,
): number[] {
  const weeks = WEEKS_BETWEEN[repeatState] ?? 0;
  const months = MONTHS_BETWEEN[repeatState] ?? 0;
  const starts: number[] = [];
  // With both steps at 0 the loop below would never move past the first day.
  if (!weeks && !months) return starts;

  // Counting from 1 leaves out the first occurrence itself.
  for (let count = 1; ; count++) {
    const start = months
      ? addMonthsToEpochDay(firstDay, months * count)
      : firstDay + 7 * weeks * count;
    if (start > lastDay) return starts;
    starts.push(start);
  }
}
