import {
  addDays,
  addMonths,
  addQuarters,
  addWeeks,
  addYears,
  endOfDay,
  endOfMonth,
  endOfQuarter,
  endOfWeek,
  endOfYear,
  startOfDay,
  startOfMonth,
  startOfQuarter,
  startOfWeek,
  startOfYear,
} from 'date-fns';
import { t } from '../i18n/t';

type TimeRangeUnit = 'day' | 'week' | 'month' | 'quarter' | 'year';

export type PresetRange = [count: number, unit: TimeRangeUnit];

/** A span that follows the calendar: `start` and `end` are worked out at each call. */
export interface TimeRangePreset {
  label: string;
  value: string;
  /** The span's first millisecond. */
  start(): Date;
  /** The span's last millisecond. */
  end(): Date;
  type: TimeRangeUnit;
  range: PresetRange;
}

export const CALENDAR = {
  day: { start: startOfDay, end: endOfDay, add: addDays },
  week: { start: startOfWeek, end: endOfWeek, add: addWeeks },
  month: { start: startOfMonth, end: endOfMonth, add: addMonths },
  quarter: { start: startOfQuarter, end: endOfQuarter, add: addQuarters },
  year: { start: startOfYear, end: endOfYear, add: addYears },
};

export const startOf = (unit: TimeRangeUnit) => () => CALENDAR[unit].start(new Date());
export const endOf = (unit: TimeRangeUnit) => () => CALENDAR[unit].end(new Date());

function startOfUnitAway([count, unit]: PresetRange, direction: 1 | -1): Date {
  const { add, start } = CALENDAR[unit];
  return start(add(new Date(), direction * count));
}

/** For the `start` of a preset: its range before the current unit. */
export function prevRangeStart(this: Pick<TimeRangePreset, 'range'>): Date {
  return startOfUnitAway(this.range, -1);
}

/** For the `end` of a preset: the end of the unit in which it starts. */
export function prevRangeEnd(this: Pick<TimeRangePreset, 'range' | 'start'>): Date {
  return CALENDAR[this.range[1]].end(this.start());
}

function nextRangeStart(this: Pick<TimeRangePreset, 'range'>): Date {
  return startOfUnitAway(this.range, 1);
}

const nextRangeEnd = prevRangeEnd;

const currentUnit = (label: string, value: string, unit: TimeRangeUnit): TimeRangePreset => ({
  label,
  value,
  start: startOf(unit),
  end: endOf(unit),
  type: unit,
  range: [1, unit],
});

const lastUnit = (label: string, value: string, unit: TimeRangeUnit): TimeRangePreset => ({
  ...currentUnit(label, value, unit),
  start: prevRangeStart,
  end: prevRangeEnd,
});

const nextUnit = (label: string, value: string, unit: TimeRangeUnit): TimeRangePreset => ({
  ...currentUnit(label, value, unit),
  start: nextRangeStart,
  end: nextRangeEnd,
});

export const getToday = () => currentUnit(t('ecUA8p', 'Today'), '0', 'day');
export const getThisWeek = () => currentUnit(t('yByRxz', 'This week'), '1', 'week');
export const getThisMonth = () => currentUnit(t('oW3yYY', 'This month'), '2', 'month');
export const getThisQuarter = () => currentUnit(t('jkA2we', 'This quarter'), '3', 'quarter');
export const getLastWeek = () => lastUnit(t('j9tmna', 'Last week'), '5', 'week');
export const getLastMonth = () => lastUnit(t('rTwgPH', 'Last month'), '6', 'month');
export const getLastQuarter = () => lastUnit(t('xSn9Fa', 'Last quarter'), '7', 'quarter');
export const getNextWeek = () => nextUnit(t('IT903p', 'Next week'), '8', 'week');
export const getNextMonth = () => nextUnit(t('g8JmSC', 'Next month'), '9', 'month');
