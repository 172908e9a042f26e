import { startOfDay } from 'date-fns';
import type { DateRange } from './DateRange';

const FARTHEST_MS = 50_000_000 * 24 * 60 * 60 * 1000;

/** Stands for limits that aren't given. */
export const ABSOLUTE_RANGE: Readonly<DateRange> = {
  start: startOfDay(-FARTHEST_MS),
  end: startOfDay(FARTHEST_MS),
};

type Limits = { minimumDate?: Date | null; maximumDate?: Date | null };

/** From the first day that may be picked to the last one. */
export const getEnabledRange = ({ minimumDate, maximumDate }: Limits): DateRange => ({
  start: minimumDate ? startOfDay(minimumDate) : ABSOLUTE_RANGE.start,
  end: maximumDate ? startOfDay(maximumDate) : ABSOLUTE_RANGE.end,
});
