import { axisBottom, axisLeft } from 'd3-axis';
import type { ScaleBand } from 'd3-scale';
import type { Drawing } from '../patterns';
import type { BarChartProps } from './BarChartProps';
import { getInnerWidth, HEIGHT, type HoursScale } from './scales';

const MAX_LABELS = 15;

export const addDateAxis = (
  plot: Drawing,
  scale: ScaleBand<string>,
  { items, loggedTimeBoundaryIdx }: BarChartProps,
) => {
  const shownEach = items.length > MAX_LABELS ? Math.round(items.length / MAX_LABELS) : 1;
  const axis = axisBottom(scale).tickFormat((text, index) =>
    // Without the space and the year.
    index % shownEach === 0 ? text.slice(0, -5) : '',
  );
  plot
    .append('g')
    .attr('class', 'x axis')
    .attr('transform', `translate(0,${HEIGHT})`)
    .call(axis)
    .selectAll('.tick text')
    .classed('today-label', (_, index) => index === loggedTimeBoundaryIdx);
};

/** Once for the lines and once for the labels, which stand apart from them. */
export const addHoursAxes = (plot: Drawing, scale: HoursScale, width: number) => {
  const hasHours = (scale.domain()[1] ?? 0) > 0;
  const axis = axisLeft(scale)
    .ticks(3)
    .tickSizeInner(-getInnerWidth(width) - 20)
    .tickSizeOuter(0);
  if (!hasHours) axis.tickValues([]);

  plot
    .append('g')
    .attr('class', 'y axis axis-lines')
    .attr('transform', 'translate(-10,0)')
    .call(axis);
  plot
    .append('g')
    .attr('class', 'y axis axis-labels')
    .attr('transform', 'translate(-50,0)')
    .call(axis.tickPadding(-30));
};
