/*
 * Draws the chart lines as SVG, one group after another, each from its `ChartLine` and the shared
 * scales. `isTold` decides for every mark whether a line has an amount to show on a day. Within a
 * group the paths come first, then dots for days that no path reaches, then the circles for
 * pointing. Paths and dots follow `datapoints`, while circles follow `points`, so the two lists
 * may differ.
 */
import type { ScaleLinear } from 'd3-scale';
import { line } from 'd3-shape';
import type { Drawing } from '../patterns';
import { getAmount } from './amounts';
import type { ChartLine } from './getLineGroups';
import type { Datapoint } from './LineChartProps';

type Scale = ScaleLinear<number, number>;

type LinesOptions = {
  x: Scale;
  y: Scale;
  groups: readonly (readonly ChartLine[])[];
  /** What the lines run through. */
  datapoints: readonly Datapoint[];
  /** What can be pointed at. */
  points: readonly Datapoint[];
  shouldRenderTooltip: (datapoint: Datapoint, value: number) => boolean;
};

const isTold = ({ covers, index }: ChartLine, day?: Datapoint) =>
  !!day && covers(day) && !Number.isNaN(getAmount(day, index));

const drawLine = (plot: Drawing, chartLine: ChartLine, { x, y, datapoints }: LinesOptions) => {
  const { index, color, width } = chartLine;
  // A day that isn't told ends the current stretch, and the next told day starts a new one, so
  // gaps stay open instead of being bridged.
  const path = line<Datapoint>(
    ({ date }) => x(date),
    (datapoint) => y(getAmount(datapoint, index)),
  ).defined((day) => isTold(chartLine, day));
  plot
    .append('path')
    .attr('d', path(datapoints))
    .attr('fill', 'none')
    .attr('stroke', color)
    .attr('stroke-width', width)
    .attr('stroke-linejoin', 'round');
};

/** Shows the days from which no line of the group leads to a neighbour. */
const drawLonePoints = (
  plot: Drawing,
  chartLine: ChartLine,
  group: readonly ChartLine[],
  { x, y, datapoints }: LinesOptions,
) => {
  const { index, color, width } = chartLine;
  for (const [position, day] of datapoints.entries()) {
    // Before the first and after the last day the neighbour is undefined, which `isTold` answers
    // with false.
    const neighbours = [datapoints[position - 1], datapoints[position + 1]];
    // The whole group is asked, since lines can share a day: where one line joins it to a
    // neighbour, another line that has only this day needs no dot.
    const isJoined = group.some(
      (each) => isTold(each, day) && neighbours.some((neighbour) => isTold(each, neighbour)),
    );
    if (isJoined || !isTold(chartLine, day)) continue;
    plot
      .append('circle')
      .attr('class', 'lone-point')
      .attr('cx', x(day.date))
      .attr('cy', y(getAmount(day, index)))
      .attr('r', width + 1)
      .attr('fill', color);
  }
};

const drawCircles = (plot: Drawing, chartLine: ChartLine, options: LinesOptions) => {
  const { x, y, points, shouldRenderTooltip } = options;
  const { index, circleColor } = chartLine;
  for (const [position, datapoint] of points.entries()) {
    // Skipped days still use up their position, so the number in `circle-N` stays the index in
    // `points`.
    if (!isTold(chartLine, datapoint)) continue;

    const amount = getAmount(datapoint, index);
    const circle = plot
      .append('circle')
      .datum(datapoint)
      .attr('class', `data-circle circle-${position}`)
      .attr('cx', x(datapoint.date))
      .attr('cy', y(amount))
      .attr('r', 5)
      .attr('fill', '#fff')
      .attr('stroke', circleColor)
      .attr('stroke-width', 2);
    if (shouldRenderTooltip(datapoint, amount)) circle.classed('data-circle-tooltip', true);
  }
};

export const drawLines = (plot: Drawing, options: LinesOptions) => {
  for (const group of options.groups) {
    // SVG paints in document order. One loop for all three steps would lay the second line over
    // the circles of the first.
    for (const chartLine of group) drawLine(plot, chartLine, options);
    for (const chartLine of group) drawLonePoints(plot, chartLine, group, options);
    for (const chartLine of group) drawCircles(plot, chartLine, options);
  }
};
