/*
 * Draws the date axis below the plot and the hours axis across it. Dates are thinned first by
 * their number and then, if labels would still overlap, by the room they need. The hours axis is
 * drawn as two groups from one `axis`, and the stylesheet hides the half that each doesn't need.
 */
import { axisBottom, axisLeft } from 'd3-axis';
import type { ScaleBand } from 'd3-scale';
import { doLabelsOverlap, getLabelRoom, keepLabelsApart } from '../keepLabelsApart';
import type { Drawing } from '../patterns';
import type { BarChartProps } from './BarChartProps';
import { getInnerWidth, HEIGHT, type HoursScale } from './scales';

/**
 * An aim rather than a limit: 22 dates all pass, as 22 / 15 rounds to 1, and from 23 on every
 * second one does.
 */
const MAX_LABELS = 15;

/** Without the space and the year. */
const getLabel = (date: string) => date.slice(0, -5);

export const addDateAxis = (
  plot: Drawing,
  scale: ScaleBand<string>,
  { items, loggedTimeBoundaryIdx }: BarChartProps,
) => {
  const dates = scale.domain();
  const room = getLabelRoom(dates.map(getLabel));
  // At least 1, since a few dates would round to 0, and `index % 0` is NaN, which would drop them
  // all.
  const shownEach = Math.max(1, Math.round(items.length / MAX_LABELS));
  const shown = dates.filter((_, index) => index % shownEach === 0);
  const getPlace = (date: string) => scale(date) ?? 0;
  const named = doLabelsOverlap(shown, getPlace, room)
    ? keepLabelsApart(shown, getPlace, room)
    : shown;
  plot
    .append('g')
    .attr('class', 'x axis')
    .attr('transform', `translate(0,${HEIGHT})`)
    .call(axisBottom(scale).tickValues(named).tickFormat(getLabel))
    .selectAll<SVGTextElement, string>('.tick text')
    .classed('today-label', (date) => date === dates[loggedTimeBoundaryIdx]);
};

/** Once for the lines and once for the labels, which stand apart from them. */
export const addHoursAxes = (plot: Drawing, scale: HoursScale, width: number) => {
  // A scale from 0 to 0 would otherwise get a lone tick at 0.
  const hasHours = (scale.domain()[1] ?? 0) > 0;
  // The negative size draws the lines to the right, from 10 px before the plot to 10 px beyond it.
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
  // The padding of -30 moves the texts right, so they end at -50 + 30 = -20, 10 px before the
  // lines.
  plot
    .append('g')
    .attr('class', 'y axis axis-labels')
    .attr('transform', 'translate(-50,0)')
    .call(axis.tickPadding(-30));
};
