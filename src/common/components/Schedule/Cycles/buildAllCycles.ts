import { addDays } from 'date-fns';
import type { Timeframe } from '@/common/api3/timeframes';
import { buildSingleCycle, getTotalDays } from './buildSingleCycle';
import {
  type CycleConfig,
  CycleEdgeCase,
  CycleVariant,
  type StandardCycleConfig,
} from './CycleConfig';
import { type CountDays, countCalendarDays } from './countCalendarDays';
import {
  getDoesTimeframeStartInBounds,
  getIndexOfFirstTimeFrameInRange,
  getIndexOfLastTimeFrameInRange,
} from './timeframesInRange';

const addCooldown = (cycles: CycleConfig[], key: string, totalDays: number) => {
  if (totalDays > 0) cycles.push({ key, variant: CycleVariant.Cooldown, totalDays });
};

const addCooldownBetweenCyclesIfNeeded = (
  cycles: CycleConfig[],
  { name, endDate }: Timeframe,
  { startDate }: Timeframe,
  countDays: CountDays,
) => addCooldown(cycles, `${name}-cooldown`, countDays(addDays(endDate, 1), startDate));

const cutEnd = (
  cycle: StandardCycleConfig,
  timeframe: Timeframe,
  endDate: Date,
  countDays: CountDays,
) => {
  if (timeframe.endDate <= endDate) return;
  cycle.edgeCase = CycleEdgeCase.EndsOutOfBounds;
  cycle.totalDays = getTotalDays(endDate, timeframe.startDate, countDays);
  cycle.spanDays = cycle.totalDays - 1;
};

const addFirstCycle = (
  cycles: CycleConfig[],
  cycle: StandardCycleConfig,
  timeframe: Timeframe,
  startDate: Date,
  endDate: Date,
  countDays: CountDays,
) => {
  if (getDoesTimeframeStartInBounds(timeframe, startDate)) {
    addCooldown(cycles, `pre-${timeframe.name}-cooldown`, cycle.daysFromStart);
    cutEnd(cycle, timeframe, endDate, countDays);
  } else if (timeframe.endDate > endDate) {
    cycle.edgeCase = CycleEdgeCase.StartsAndEndsOutOfBounds;
    cycle.totalDays = getTotalDays(endDate, startDate, countDays);
    cycle.spanDays = cycle.totalDays;
  } else {
    cycle.edgeCase = CycleEdgeCase.StartsOutOfBounds;
    cycle.totalDays = getTotalDays(timeframe.endDate, startDate, countDays);
    cycle.spanDays = cycle.totalDays - 1;
  }
  cycles.push(cycle);
};

/** The cycles and the gaps between them from day to day, both included. */
export const buildAllCycles = (
  timeframes: readonly Timeframe[],
  startDate: Date,
  endDate: Date,
  today: Date,
  countDays: CountDays = countCalendarDays,
): CycleConfig[] => {
  const cycles: CycleConfig[] = [];
  // Others have no width to draw.
  const usable = timeframes.filter((timeframe) => timeframe.startDate <= timeframe.endDate);
  const first = getIndexOfFirstTimeFrameInRange(usable, startDate, endDate);
  const last = getIndexOfLastTimeFrameInRange(usable, startDate, endDate);

  for (let index = first; index >= 0 && index <= last; index += 1) {
    const timeframe = usable[index] as Timeframe;
    const cycle = buildSingleCycle(index, usable, startDate, today, countDays);
    if (index === first) {
      addFirstCycle(cycles, cycle, timeframe, startDate, endDate, countDays);
    } else {
      addCooldownBetweenCyclesIfNeeded(
        cycles,
        usable[index - 1] as Timeframe,
        timeframe,
        countDays,
      );
      if (index === last) cutEnd(cycle, timeframe, endDate, countDays);
      cycles.push(cycle);
    }
  }
  return cycles;
};
