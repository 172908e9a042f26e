import type { ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import DayDots from '../DayMarkers/DayDots';
import { DayHighlights } from '../DayMarkers/DayHighlights';
import type { Highlight } from '../DayMarkers/highlight';
import { createSharedTooltips } from './createSharedTooltips';
import type { Drawing } from './patterns';

export type DayMarker = {
  /** In the drawing's pixels, as is all else; `width` is that of the day. */
  x: number;
  y: number;
  width: number;
  highlights: readonly Highlight[];
};

/** The dots of the days' milestones and holidays, under their places on the time axis. */
export const addDayMarkers = (plot: Drawing, markers: readonly DayMarker[]) => {
  const tooltips = new Map<Element, ReactElement>();
  for (const { x, y, width, highlights } of markers) {
    const content = plot
      .append('foreignObject')
      .attr('class', 'marker')
      .attr('x', x)
      .attr('y', y)
      .attr('width', width)
      .attr('height', 40)
      .append<Element>('xhtml:div')
      .attr('class', 'marker-content');
    const element = content.node();
    if (!element || highlights.length === 0) continue;

    const dots = <DayDots highlights={highlights} dayWidth={width} reportsView />;
    content.html(renderToStaticMarkup(dots));
    tooltips.set(element, <DayHighlights highlights={highlights} />);
  }
  return createSharedTooltips(tooltips, { delay: 150, placement: 'bottom', isInteractive: true });
};
