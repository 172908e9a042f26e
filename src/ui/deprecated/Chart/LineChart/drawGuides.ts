import type { ScaleLinear } from 'd3-scale';
import type { Drawing } from '../patterns';
import type { Datapoint } from './LineChartProps';

type GuidesOptions = {
  x: ScaleLinear<number, number>;
  y: ScaleLinear<number, number>;
  points: readonly Datapoint[];
  /** The values at which they begin and end. */
  bottom: number;
  top: number;
};

/** The upright lines that show which day is pointed at. */
export const drawGuides = (plot: Drawing, { x, y, points, bottom, top }: GuidesOptions) => {
  for (const [position, { date }] of points.entries()) {
    plot
      .append('line')
      .attr('class', `data-line-vertical line-vertical-${position}`)
      .attr('x1', x(date))
      .attr('x2', x(date))
      .attr('y1', y(bottom))
      .attr('y2', y(top))
      .attr('stroke', '#e0e0e0')
      .attr('stroke-width', 1)
      .attr('stroke-dasharray', '3,3');
  }
};
