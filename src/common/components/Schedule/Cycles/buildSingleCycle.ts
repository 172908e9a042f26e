import { differenceInCalendarDays, startOfDay } from 'date-fns';
import type { Timeframe } from '@/common/api3/timeframes';
import { CycleVariant, type StandardCycleConfig } from './CycleConfig';
import { getEffectiveTimeframeStartDate } from './timeframesInRange';

const MARKED_DAYS = 2;

/** Both days count. */
export const getTotalDays = (endDate: Date, startDate: Date): number =>
  differenceInCalendarDays(endDate, startDate) + 1;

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
): StandardCycleConfig => {
  const timeframe = timeframes[index];
  if (!timeframe) throw new RangeError(`There is no timeframe ${index}`);
  const previous = timeframes[index - 1];
  const totalDays = getTotalDays(timeframe.endDate, timeframe.startDate);
  const daysFromStart = differenceInCalendarDays(
    getEffectiveTimeframeStartDate(timeframe, startDate),
    startDate,
  );
  return {
    key: timeframe.id,
    name: timeframe.name,
    totalDays,
    spanDays: totalDays - MARKED_DAYS,
    variant: getVariant(timeframe, today),
    daysFromStart,
    daysFromEndOfPreviousCycle:
      previous && previous.endDate >= startDate
        ? differenceInCalendarDays(timeframe.startDate, previous.endDate) - 1
        : daysFromStart,
  };
};
