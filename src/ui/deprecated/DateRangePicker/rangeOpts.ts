/*
 * Lists the presets by label, value and the functions that give their first and last day. Stepping
 * to a neighbouring range looks a preset up by its value and uses its range, so values must stay
 * unique.
 */
import { addDays, addWeeks, startOfDay, startOfWeek } from 'date-fns';
import {
  endOf,
  getLastMonth,
  getLastQuarter,
  getLastWeek,
  getThisMonth,
  getThisQuarter,
  getThisWeek,
  prevRangeEnd,
  prevRangeStart,
  startOf,
  type TimeRangePreset,
} from '@/libs/timeRange/presets';

/** The spans that a date-range field offers. Elsewhere, "0" and "8" stand for other spans. */
export const rangeOpts: readonly TimeRangePreset[] = [
  {
    label: 'Next 12 weeks',
    value: '0',
    start: startOf('week'),
    // On Wednesday 5 March 2025, 12 weeks on is 28 May; with weeks from Sunday, that week starts
    // on the 25th, so the span ends on Saturday 24 May.
    end: () => startOfDay(addDays(startOfWeek(addWeeks(new Date(), 12)), -1)),
    type: 'week',
    range: [11, 'week'],
  },
  getThisWeek(),
  getThisMonth(),
  getThisQuarter(),
  {
    label: 'This year',
    value: '4',
    start: startOf('year'),
    end: endOf('year'),
    type: 'year',
    range: [1, 'year'],
  },
  getLastWeek(),
  getLastMonth(),
  getLastQuarter(),
  {
    label: 'Last year',
    value: '8',
    start: prevRangeStart,
    end: prevRangeEnd,
    type: 'year',
    range: [1, 'year'],
  },
];
