/*
 * Defines the units, modes and chart types as fixed strings and builds the labelled choices from
 * them, and passes on the chart colours. `as const` keeps the strings literal, so the `Unit` and
 * `Mode` types follow from the objects.
 */
import ChartBar from '../Icons/icon-chart-bar';
import ChartLine from '../Icons/icon-chart-line';

export { LIGHT_PURPLE, MID_TEAL, PURPLE, TEAL } from './chartColors';

export const UNITS = { DAY: 'day', MONTH: 'month', WEEK: 'week' } as const;
/**
 * A value added to `UNITS` also needs a chooser in `refineTicks`, which throws for a unit without
 * one, and its own entry in `UNIT_OPTIONS`.
 */
export type Unit = (typeof UNITS)[keyof typeof UNITS];

export const MODES = {
  COMBINED: 'combined',
  LOGGED: 'logged',
  SCHEDULED: 'scheduled',
  COMPARE: 'compare',
} as const;
export type Mode = (typeof MODES)[keyof typeof MODES];

export const CHART_TYPES = { BAR: 'bar', LINE: 'line' } as const;

export const PCT_MODES = {
  SCHEDULED_CAPACITY: 'scheduled_capacity',
  BILLABLE_CAPACITY: 'billable_capacity',
  BILLABLE_SCHEDULED: 'billable_scheduled',
} as const;

export const PROJ_PCT_MODES = { SCHEDULED: 'scheduled', LOGGED: 'logged' } as const;

// The options stand in the order in which they are offered.

export const UNIT_OPTIONS = [
  { label: 'Days', value: UNITS.DAY },
  { label: 'Weeks', value: UNITS.WEEK },
  { label: 'Months', value: UNITS.MONTH },
];

export const MODE_OPTIONS = [
  { label: 'Logged vs Scheduled', value: MODES.COMPARE },
  { label: 'Past logged + Future scheduled', value: MODES.COMBINED },
  { label: 'Logged', value: MODES.LOGGED },
  { label: 'Scheduled', value: MODES.SCHEDULED },
];

export const CHART_TYPE_OPTIONS = [
  { icon: <ChartBar />, label: 'Bar chart', value: CHART_TYPES.BAR },
  { icon: <ChartLine />, label: 'Line chart', value: CHART_TYPES.LINE },
];
