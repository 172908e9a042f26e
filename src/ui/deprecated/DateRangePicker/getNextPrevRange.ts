import { addDays, differenceInCalendarDays, isSameDay } from 'date-fns';
import { CALENDAR, type PresetRange } from '@/libs/timeRange/presets';
import type { DateRange } from './calendar/DateRange';
import { rangeOpts } from './rangeOpts';

type SteppedRange = DateRange & {
  /** The value of a preset, if the range follows one. */
  rangeMode?: string;
};

const isWhole = (unit: 'month' | 'week', { start, end }: DateRange) =>
  isSameDay(start, CALENDAR[unit].start(start)) && isSameDay(end, CALENDAR[unit].end(start));

function getInterval({ rangeMode, ...range }: SteppedRange): PresetRange {
  const preset = rangeOpts.find(({ value }) => value === rangeMode);
  if (preset) return preset.range;
  if (isWhole('month', range)) return [1, 'month'];
  if (isWhole('week', range)) return [1, 'week'];
  return [differenceInCalendarDays(range.end, range.start), 'day'];
}

/** The range of the same kind or length right before or after this one. */
export function getNextPrevRange(direction: 'backward' | 'forward', range: SteppedRange) {
  const [count, unit] = getInterval(range);
  const { start: startOfUnit, end: endOfUnit, add } = CALENDAR[unit];
  // One whole unit is found from its neighbour; a longer range is counted from its own edge.
  const isCounted = count > 1 || unit === 'day';

  if (direction === 'backward') {
    const newEnd = addDays(range.start, -1);
    return { newStart: startOfUnit(add(isCounted ? newEnd : range.start, -count)), newEnd };
  }
  const newStart = addDays(range.end, 1);
  return { newStart, newEnd: endOfUnit(add(isCounted ? newStart : range.start, count)) };
}
