import { addDays, startOfDay } from 'date-fns';
import type { Timeframe } from '@/common/api3/timeframes';
import { CycleVariant, type StandardCycleConfig } from './CycleConfig';
import { type CountDays, countCalendarDays } from './countCalendarDays';
import { getEffectiveTimeframeStartDate } from './timeframesInRange';

const MARKED_DAYS = 2;

/** Both days count. */
export const getTotalDays = (
  endDate: Date,
  startDate: Date,
  countDays: CountDays = countCalendarDays,
): number => countDays(startDate, addDays(endDate, 1));

const getVariant = ({ startDate, endDate }: Timeframe, now: Date) => {
  const today = startOfDay(now);
  if (startDate > today) return CycleVariant.Upcoming;
  return endDate >= today ? CycleVariant.Current : CycleVariant.Completed;
};

/** The cycle in full, wherever the band ends. */
export const buildSingleCycle = (
  index: number,
  timeframes: readonly Timeframe[],
  startDate: Date,
  today: Date,
  countDays: CountDays = countCalendarDays,
): StandardCycleConfig => {
  const timeframe = timeframes[index];
  if (!timeframe) throw new RangeError(`There is no timeframe ${index}`);
  const previous = timeframes[index - 1];
  const totalDays = getTotalDays(timeframe.endDate, timeframe.startDate, countDays);
  const daysFromStart = countDays(startDate, getEffectiveTimeframeStartDate(timeframe, startDate));
  return {
    key: timeframe.id,
    name: timeframe.name,
    totalDays,
    spanDays: totalDays - MARKED_DAYS,
    variant: getVariant(timeframe, today),
    daysFromStart,
    daysFromEndOfPreviousCycle:
      previous && previous.endDate >= startDate
        ? countDays(addDays(previous.endDate, 1), timeframe.startDate)
        : daysFromStart,
  };
};
