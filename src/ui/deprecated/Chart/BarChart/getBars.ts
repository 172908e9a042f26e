/*
 * Turns the chart's settings and its hours scale into two lists of bars, one for logged and one
 * for scheduled hours. An entry holds functions instead of finished numbers: it is asked per
 * record and index for its shape and for whether it shows. Both lists measure with `getMeasures`,
 * so that stacked bars meet without a gap. In the combined mode `isPastColumn` shares the columns
 * out between the lists, and the column at the boundary can take bars from both.
 */
import { MODES } from '../constants';
import type { BarChartProps, DateRecord } from './BarChartProps';
import { isMixedColumn, isPastColumn } from './columns';
import { getTimeoffHours } from './getTimeoffHours';
import { HEIGHT, type HoursScale } from './scales';

/** Where a bar stands in its column, in pixels; `inset` is what it leaves free on either side. */
type Shape = { top: number; height: number; inset?: number };

type BarKind = {
  /** Ends the bar's class name. */
  kind: string;
  getShape: (record: DateRecord, index: number) => Shape;
  /** Where it isn't, the column has the bar without any width. */
  isShown: (record: DateRecord, index: number) => boolean;
};

const always = () => true;
const getFullHeight = (): Shape => ({ top: 0, height: HEIGHT });

/**
 * `y` counts from the top, so a length is what lies between `y(hours)` and the bottom. With 45
 * hours at the top of 225 px, an hour takes 5 px: `y(10)` is 175 and ten hours are 50 px long.
 */
const getMeasures = (y: HoursScale) => {
  const getLength = (hours: number) => HEIGHT - y(hours);
  return {
    getLength,
    /** The uppermost hours of a stack. */
    getPart: (stack: number, hours: number): Shape => ({
      top: y(stack),
      height: Math.max(0, getLength(hours)),
    }),
    // Centred on the capacity: 40 hours at 5 px each lie at 25, and the line covers 24 to 26. The
    // limits keep both its pixels inside the plot when the capacity is zero or reaches the top.
    getCapacityLine: ({ capacity }: DateRecord): Shape => ({
      top: Math.min(Math.max(y(capacity) - 1, 1), HEIGHT - 2),
      height: 2,
    }),
    // Stops 1 px short of the capacity line. Three hours on a base of 40, at 5 px each, start at 9
    // and are 14 px high, so they end at 23 where the line starts at 24.
    getTimeoffBlock: (base: number, hours: number): Shape => ({
      top: y(base + hours) - 1,
      height: Math.max(0, getLength(hours) - 1),
    }),
  };
};

/** In the order in which they are drawn. */
export const getLoggedBars = (props: BarChartProps, y: HoursScale): BarKind[] => {
  const { mode, noUnscheduled, noCapacity, noTimeoff, loggedTimeBoundaryIdx } = props;
  const { getLength, getPart, getCapacityLine, getTimeoffBlock } = getMeasures(y);
  const isCombined = mode === MODES.COMBINED;
  const isPast: BarKind['isShown'] = (record, index) =>
    !isCombined || isPastColumn(props, record, index);
  // Unlike `isPast`, this takes in the boundary column, whose unscheduled rest is left to
  // `getScheduledBars`, which also counts the hours still to come.
  const isShown: BarKind['isShown'] = (record, index) =>
    isPast(record, index) || index === loggedTimeBoundaryIdx;

  const bars: BarKind[] = [];
  if (!noUnscheduled) {
    // Keeps 1 px even where more was logged than the capacity holds, which would make the length
    // negative.
    const getShape = ({ capacity, logged }: DateRecord) => ({
      top: y(capacity),
      height: Math.max(1, getLength(capacity - logged.total)),
    });
    bars.push({ kind: 'logged-unscheduled', getShape, isShown: isPast });
  }
  bars.push(
    {
      kind: 'logged-billable',
      getShape: ({ logged: { billable } }) => getPart(billable, billable),
      isShown,
    },
    {
      kind: 'logged-nonbillable',
      getShape: ({ logged: { billable, nonbillable } }) =>
        getPart(billable + nonbillable, nonbillable),
      isShown,
    },
  );
  if (!noCapacity) bars.push({ kind: 'logged-available', getShape: getCapacityLine, isShown });
  if (!noTimeoff) {
    const getShape = (record: DateRecord) =>
      getTimeoffBlock(record.capacity, getTimeoffHours(record, true));
    bars.push(
      { kind: 'logged-timeoff-bg', getShape, isShown },
      { kind: 'logged-timeoff', getShape, isShown },
    );
  }
  if (!isCombined) {
    bars.push({ kind: 'logged-handler', getShape: getFullHeight, isShown: always });
  }
  return bars;
};

/**
 * The tentative parts come last because they lie over the upper end of the firm ones instead of
 * adding to the stack.
 */
const PARTS = ['nonbillable', 'billable', 'tentative-billable', 'tentative-nonbillable'] as const;

/** In the order in which they are drawn. */
export const getScheduledBars = (props: BarChartProps, y: HoursScale): BarKind[] => {
  const { mode, noUnscheduled, noCapacity, noTimeoff } = props;
  const { getLength, getPart, getCapacityLine, getTimeoffBlock } = getMeasures(y);
  const isCombined = mode === MODES.COMBINED;
  const isShown: BarKind['isShown'] = (record, index) =>
    !isCombined || !isPastColumn(props, record, index);

  // In a mixed column the future hours stand on top of the logged ones. With 25 logged, 6 billable
  // and 4 nonbillable to come, billable ends at 31 and nonbillable at 35; elsewhere the stack
  // starts from zero.
  const getParts = (record: DateRecord, index: number) => {
    const future = isMixedColumn(props, index) ? record.future : undefined;
    const { billable, nonbillable, tentative } = future ?? record;
    const billableEnd = (future ? record.logged.total : 0) + billable;
    const nonbillableEnd = billableEnd + nonbillable;
    return {
      nonbillable: getPart(nonbillableEnd, nonbillable),
      billable: getPart(billableEnd, billable),
      'tentative-billable': getPart(billableEnd, tentative.billable),
      'tentative-nonbillable': getPart(nonbillableEnd, tentative.nonbillable),
    };
  };

  const bars: BarKind[] = [];
  if (!noUnscheduled) {
    // With a capacity of 40, 25 logged and 10 still scheduled, the combined mode leaves 5 hours
    // free.
    const getShape = ({ capacity, scheduled, logged, future }: DateRecord) => {
      const taken = isCombined ? logged.total + (future?.scheduled ?? 0) : scheduled;
      return { top: y(capacity), height: Math.max(0, getLength(capacity - taken)), inset: 1 };
    };
    bars.push({ kind: 'unscheduled', getShape, isShown });
  }
  for (const kind of PARTS) {
    bars.push({ kind, getShape: (record, index) => getParts(record, index)[kind], isShown });
  }
  if (!noCapacity) bars.push({ kind: 'available', getShape: getCapacityLine, isShown });
  if (!noTimeoff) {
    // Overbooked hours rise above the capacity, so the time off starts from whichever is higher.
    const getShape = ({ capacity, scheduled, timeoff }: DateRecord) =>
      getTimeoffBlock(Math.max(capacity, scheduled), timeoff);
    bars.push({ kind: 'timeoff-bg', getShape, isShown }, { kind: 'timeoff', getShape, isShown });
  }
  bars.push({ kind: 'handler', getShape: getFullHeight, isShown: always });
  return bars;
};
