import { renderToStaticMarkup } from 'react-dom/server';
import DayDots from '../DayMarkers/DayDots';
import { DayHighlights } from '../DayMarkers/DayHighlights';
import type { Highlight } from '../DayMarkers/highlight';
import { createSharedTooltips, TOOLTIP_MARKUP } from './createSharedTooltips';
import type { Drawing } from './patterns';

type DayMarker = {
  /** In the drawing's pixels, as is all else; `width` is that of the day. */
  x: number;
  y: number;
  width: number;
  highlights: readonly Highlight[];
};

/** The dots of a day's milestones and holidays, under its place on the time axis. */
export const addDayMarker = (plot: Drawing, { x, y, width, highlights }: DayMarker) => {
  const content = plot
    .append('foreignObject')
    .attr('class', 'marker')
    .attr('x', x)
    .attr('y', y)
    .attr('width', width)
    .attr('height', 40)
    .append('xhtml:div')
    .attr('class', 'marker-content');
  if (highlights.length === 0) return;

  content
    .html(renderToStaticMarkup(<DayDots highlights={highlights} dayWidth={width} reportsView />))
    .attr(TOOLTIP_MARKUP, renderToStaticMarkup(<DayHighlights highlights={highlights} />));
};

/** For every marker of the page that has something to tell, also those that others have drawn. */
export const createDayTooltips = () =>
  createSharedTooltips(document.querySelectorAll(`.marker-content[${TOOLTIP_MARKUP}]`), {
    delay: 150,
    placement: 'bottom',
    isInteractive: true,
  });
