/*
 * Draws the bar chart with D3: scales first, then axes, bars and day markers, and last the
 * tooltips over them. `addBars` turns each kind of bar and each record into a `rect`, and for the
 * handlers it also collects the tooltip content by element. The mode decides whether logged bars,
 * scheduled ones or both are drawn.
 */
import { select } from 'd3-selection';
import type { ReactElement } from 'react';
import { addDayMarkers, type DayMarker } from '../addDayMarkers';
import { MODES, UNITS } from '../constants';
import { createSharedTooltips } from '../createSharedTooltips';
import { createTimeoffStripes } from '../patterns';
import { addDateAxis, addHoursAxes } from './addAxes';
import type { BarChartProps, DateRecord } from './BarChartProps';
import BarTooltipContent from './BarTooltipContent';
import { isMixedColumn, isPastColumn } from './columns';
import { formatTickDate } from './formatTickDate';
import { getLoggedBars, getScheduledBars } from './getBars';
import { getDateScale, getHoursScale, HEIGHT, MARGIN } from './scales';

/**
 * In `MODES.COMBINED` a past column has an ordinary `handler`, so the kind alone doesn't tell that
 * its hours are logged. A mixed column gets both sections and keeps its tentative time off.
 */
const getTooltip = (props: BarChartProps, kind: string, data: DateRecord, index: number) => {
  const { mode, noCapacity, noTimeoff } = props;
  const isMixed = isMixedColumn(props, index);
  const isLogged =
    kind === 'logged-handler' || (mode === MODES.COMBINED && isPastColumn(props, data, index));
  return (
    <BarTooltipContent
      data={data}
      showLogged={isLogged || isMixed}
      showCombined={isMixed}
      noTentativeTimeoff={isLogged}
      noCapacity={noCapacity}
      noTimeoff={noTimeoff}
    />
  );
};

/** Draws into an empty element. What it returns ends the tooltips. */
export const drawBarChart = (container: HTMLElement, props: BarChartProps) => {
  const { items, mode, unit, width, setScale } = props;
  const x = getDateScale(props);
  const y = getHoursScale(props);
  // Must form the same text as the scale's domain, with months written without a day; a date not
  // found there would land at 0.
  const getStart = ({ date }: DateRecord) => x(formatTickDate(date, unit === UNITS.MONTH)) ?? 0;

  const plot = select(container)
    .append('svg')
    .attr('class', 'bar-chart')
    .attr('width', width)
    .attr('height', MARGIN.top + HEIGHT + MARGIN.bottom)
    .append('g')
    .attr('transform', `translate(${MARGIN.left},${MARGIN.top})`);
  createTimeoffStripes(plot);
  addDateAxis(plot, x, props);
  // Before the bars, so that the lines lie beneath them.
  addHoursAxes(plot, y, width);

  const isCompared = mode === MODES.COMPARE;
  // Two columns share a band, with a tenth of one between them.
  const columnWidth = isCompared ? x.bandwidth() / 2.1 : x.bandwidth();
  const columnTooltips = new Map<Element, ReactElement>();
  // A later `rect` covers an earlier one, so the order of kinds in `bars` is the order of
  // painting. `shift` moves a whole set of columns within their bands.
  const addBars = (bars: ReturnType<typeof getLoggedBars>, shift: number) => {
    for (const { kind, getShape, isShown } of bars) {
      for (const [index, record] of items.entries()) {
        const { top, height, inset = 0 } = getShape(record, index);
        // A bar that isn't shown gets a width of 0 rather than being left out. `Math.max` covers
        // columns narrower than both insets, as a negative width is invalid in SVG.
        const bar = plot
          .append('rect')
          .attr('class', `bar bar-${kind}`)
          .attr('x', getStart(record) + shift + inset)
          .attr('y', top)
          .attr('width', isShown(record, index) ? Math.max(0, columnWidth - 2 * inset) : 0)
          .attr('height', height);
        const element = bar.node();
        // Matches both `handler` and `logged-handler`.
        if (element && kind.endsWith('handler')) {
          columnTooltips.set(element, getTooltip(props, kind, record, index));
        }
      }
    }
  };
  if (mode !== MODES.SCHEDULED) addBars(getLoggedBars(props, y), 0);
  if (mode !== MODES.LOGGED) {
    // In a band of 88 px, columns are 41.9 px wide and the second starts 46.1 px in, so it ends
    // exactly at 88.
    addBars(getScheduledBars(props, y), isCompared ? columnWidth * 1.1 : 0);
  }

  const markers = items.flatMap((record): DayMarker[] => {
    const place = { x: getStart(record), y: HEIGHT + 30, width: x.bandwidth() };
    // Records without highlights, or with an empty list, get no marker.
    return record.highlights?.length ? [{ ...place, highlights: record.highlights }] : [];
  });
  const tooltips = [
    createSharedTooltips(columnTooltips, {
      delay: 150,
      placement: 'top',
      // Over the hovered column, its lower edge 15 px above the foot.
      distance: 15 - HEIGHT,
    }),
    addDayMarkers(plot, markers),
  ];
  setScale?.(x);
  // `BarChart` returns this from its layout effect, so an open tooltip goes when the chart
  // unmounts.
  return () => {
    for (const { destroy } of tooltips) destroy();
  };
};
