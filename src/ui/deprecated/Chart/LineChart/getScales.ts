/*
 * Turns datapoints into the time and amount scales of the plot and the ticks of the amount axis.
 * The time scale spans the first to the last entry, so the datapoints must be in order of date.
 */
import { scaleLinear } from 'd3-scale';
import { getAmounts } from './amounts';
import type { Datapoint } from './LineChartProps';
import { PLOT_HEIGHT } from './plotSize';

type ScalesOptions = {
  datapoints: readonly Datapoint[];
  /** The height of the reference line, or NaN. */
  reference: number;
  plotWidth: number;
};

export const getScales = ({ datapoints, reference, plotWidth }: ScalesOptions) => {
  const dates = datapoints.map(({ date }) => Number(date));
  const amounts = datapoints.flatMap(getAmounts);
  // One NaN would make both limits below NaN.
  if (!Number.isNaN(reference)) amounts.push(reference);
  // Zero is part of the range even if all amounts lie above it.
  const [lowest, highest] = [Math.min(0, ...amounts), Math.max(0, ...amounts)];
  const isFlat = lowest === highest;
  // Without any hours all lies at the bottom.
  const y = scaleLinear([lowest, isFlat ? 1 : highest], [PLOT_HEIGHT, 0]);
  return {
    x: scaleLinear([dates[0] ?? 0, dates.at(-1) ?? 0], [0, plotWidth]),
    y,
    valueTicks: isFlat ? [0] : y.ticks(4),
  };
};
