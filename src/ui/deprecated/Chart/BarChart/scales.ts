/*
 * Works out the plot's size and its two scales: one gives each date label a band across, the other
 * turns hours into pixels from the top. The highest hours come from `getTopHours`, which looks
 * only at what the mode and the switches let show.
 */
import { scaleBand, scaleLinear } from 'd3-scale';
import { MODES, UNITS } from '../constants';
import type { BarChartProps, DateRecord } from './BarChartProps';
import { isMixedColumn } from './columns';
import { formatTickDate } from './formatTickDate';
import { getTimeoffHours } from './getTimeoffHours';

// In pixels.
export const MARGIN = { top: 10, right: 30, bottom: 40, left: 50 };
export const HEIGHT = 275 - MARGIN.top - MARGIN.bottom;

export const getInnerWidth = (width: number) => width - MARGIN.left - MARGIN.right;

/** In pixels. Whole ones make sharp columns, but what they leave over adds up where all are thin. */
const LEAST_WHOLE_STEP = 10;

export const getDateScale = ({ items, unit, width }: BarChartProps) => {
  // Bands are found by their label, so dates with the same label share one.
  const scale = scaleBand()
    .domain(items.map(({ date }) => formatTickDate(date, unit === UNITS.MONTH)))
    .range([-1, getInnerWidth(width) + 1])
    .paddingInner(0.14);
  // The step is measured before rounding. At 5.86 px, 120 columns cut to 5 px would leave about
  // 100 px empty.
  return scale.round(scale.step() >= LEAST_WHOLE_STEP);
};

const getTopHours = (props: BarChartProps) => {
  const { items, mode, noTimeoff, noCapacity, noUnscheduled } = props;
  // The 0 stands in when there are no items, as the largest of nothing would be -Infinity.
  const getLargest = (getHours: (record: DateRecord) => number) =>
    Math.max(0, ...items.map(getHours));

  const getTimeoff = (record: DateRecord) =>
    noTimeoff ? 0 : getTimeoffHours(record, mode === MODES.LOGGED);
  const scheduled =
    mode === MODES.LOGGED ? 0 : getLargest((record) => record.scheduled + getTimeoff(record));
  const logged =
    mode === MODES.SCHEDULED ? 0 : getLargest((record) => record.logged.total + getTimeoff(record));
  // Here logged and future hours share one stack, which can outgrow either alone: 25 logged and 10
  // to come need 35.
  const mixed = items.find((_, index) => isMixedColumn(props, index));
  const stacked = mixed ? mixed.logged.total + (mixed.future?.scheduled ?? 0) : 0;
  const hours = Math.max(scheduled, logged, stacked);
  if (noTimeoff && noCapacity && noUnscheduled) return hours;
  return Math.max(
    hours,
    getLargest(({ capacity, timeoff }) => capacity + timeoff),
  );
};

/** From hours to their place in the plot; without any hours all of them lie at its bottom. */
export const getHoursScale = (props: BarChartProps) => {
  const top = getTopHours(props);
  return scaleLinear([0, top], [HEIGHT, top > 0 ? 0 : HEIGHT]);
};

export type HoursScale = ReturnType<typeof getHoursScale>;
