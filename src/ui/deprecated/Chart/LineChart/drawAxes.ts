/*
 * Draws the time axis, the value axis and the grid as D3 axes, each in a group of its own. The
 * ticks are chosen by the caller; only the time axis may thin them out, when its labels would
 * overlap.
 */
import { axisBottom, axisLeft } from 'd3-axis';
import type { ScaleLinear } from 'd3-scale';
import { eachDayOfInterval, format } from 'date-fns';
import { parseTavroDate } from '@/libs/dates/dateText';
import { doLabelsOverlap, keepLabelsApart } from '../keepLabelsApart';
import type { Drawing } from '../patterns';
import type { Datapoint, LineChartData } from './LineChartProps';
import { PLOT_HEIGHT } from './plotSize';

type Scale = ScaleLinear<number, number>;

type TimeAxis = {
  datapoints: readonly Datapoint[];
  xTicks: (day: Date) => boolean;
  /** Stand in for those whose labels would overlap. */
  fewerTicks: (day: Date) => boolean;
  xTickFormat: LineChartData['xTickFormat'];
  /** What each label needs, in pixels. */
  labelRoom: number;
};

export const drawTimeAxis = (plot: Drawing, x: Scale, options: TimeAxis) => {
  const { datapoints, xTicks, fewerTicks, xTickFormat, labelRoom } = options;
  // Expects at least one day, in order, as the first and last keys span the axis.
  const [start = '', end = ''] = [datapoints[0]?.key, datapoints.at(-1)?.key];
  const days = eachDayOfInterval({ start: parseTavroDate(start), end: parseTavroDate(end) });
  const wanted = days.filter(xTicks).map(Number);
  const fewer = days.filter(fewerTicks).map(Number);
  // Both ends are named before what lies between.
  const endsFirst = [...fewer.slice(0, 1), ...fewer.slice(-1), ...fewer];
  // The ends come first in the list to get their room first, so the result is sorted back by time.
  // The comparison is numeric because a plain sort would compare the times as text.
  const named = doLabelsOverlap(wanted, x, labelRoom)
    ? keepLabelsApart(endsFirst, x, labelRoom).sort((a, b) => a - b)
    : wanted;
  const getLabel = (time: number) => xTickFormat(new Date(time));
  // Compared as text with the finished label: "15 May" is marked, while a label in another form,
  // such as "May 15", never is.
  const today = format(new Date(), 'dd MMM');
  const axis = plot
    .append('g')
    .attr('class', 'x axis')
    .attr('transform', `translate(0,${PLOT_HEIGHT + 10})`)
    .call(
      axisBottom(x)
        .tickValues(named)
        .tickFormat((time) => getLabel(Number(time))),
    );
  axis.select('.domain').remove();
  axis
    .selectAll<SVGTextElement, number>('.tick text')
    .classed('today-label', (time) => getLabel(time) === today);
};

type ValueAxis = {
  ticks: readonly number[];
  yTickFormat: LineChartData['yTickFormat'];
};

export const drawValueAxis = (plot: Drawing, y: Scale, { ticks, yTickFormat }: ValueAxis) => {
  // The formatter is wrapped because D3 also passes an index, which a formatter with an optional
  // second parameter would take for its own.
  plot
    .append('g')
    .attr('class', 'y axis')
    .attr('transform', 'translate(-10,0)')
    .call(
      axisLeft<number>(y)
        .tickValues(ticks)
        .tickFormat((value) => yTickFormat(value)),
    )
    .select('.domain')
    .remove();
};

type Grid = { ticks: readonly number[]; plotWidth: number };

export const drawGrid = (plot: Drawing, y: Scale, { ticks, plotWidth }: Grid) => {
  // A negative tick size turns the ticks towards the right, across the whole plot. Their texts go,
  // as the value axis has them already.
  plot
    .append('g')
    .attr('class', 'grid')
    .call(axisLeft<number>(y).tickValues(ticks).tickSize(-plotWidth))
    .selectAll('text')
    .remove();
};
