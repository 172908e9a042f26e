import { scaleLinear } from 'd3-scale';
import { getLargest, getMaximum } from './amounts';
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
  const highest = getLargest([...datapoints.map(getMaximum), reference]) || 0;
  // Without any hours all lies at the bottom.
  const y = scaleLinear([0, highest || 1], [PLOT_HEIGHT, 0]);
  return {
    x: scaleLinear([dates[0] ?? 0, dates.at(-1) ?? 0], [0, plotWidth]),
    y,
    valueTicks: highest > 0 ? y.ticks(4) : [0],
  };
};
