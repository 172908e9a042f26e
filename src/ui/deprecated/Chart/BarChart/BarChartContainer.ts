/*
 * Gives the SVG that `drawBarChart` builds its colours and text styles, by the class names set
 * there and in `addAxes`. The hours axis is drawn twice, and here one copy loses its texts and the
 * other its lines. Bars get their fill by kind, and the handlers catch the pointer without being
 * seen.
 */
import styled from 'styled-components';
import { CHART_FONT } from '../chartFont';
import { LIGHT_PURPLE, MID_TEAL, PURPLE, TEAL } from '../constants';

/**
 * `.bar` must come first: the rules by kind have the same specificity and win by standing later,
 * and `bar-billable` has none, so it stays teal. The handlers are `transparent` rather than
 * `none`, because an SVG shape without a fill gets no pointer events inside it. The `url()` fills
 * need patterns with those ids in the document.
 */
export const BarChartContainer = styled.div`
  padding-top: 24px;

  svg {
    display: block;
    overflow: visible;
  }
  text {
    font-family: ${CHART_FONT};
    font-size: 14px;
  }

  .axis path,
  .axis line {
    fill: none;
    stroke: black;
    shape-rendering: crispEdges;
  }
  .axis .domain,
  .x.axis line {
    display: none;
  }
  .x.axis text {
    fill: ${({ theme }) => theme.blueGrey};
  }
  .x.axis .today-label {
    fill: ${({ theme }) => theme.charcoalGrey};
    font-weight: bold;
  }

  .axis-lines text,
  .axis-labels line {
    display: none;
  }
  .axis-lines line {
    stroke: ${({ theme }) => theme.black12};
  }
  .axis-labels text {
    fill: ${({ theme }) => theme.medGrey};
  }

  .bar {
    fill: ${TEAL};
  }
  .bar-nonbillable {
    fill: ${MID_TEAL};
  }
  .bar-logged-billable {
    fill: ${PURPLE};
  }
  .bar-logged-nonbillable {
    fill: ${LIGHT_PURPLE};
  }
  .bar-unscheduled,
  .bar-logged-unscheduled {
    fill: white;
    stroke: ${({ theme }) => theme.grey};
    stroke-width: 1px;
  }
  .bar-tentative-billable,
  .bar-tentative-nonbillable {
    fill: url('#tentative-checkerboard');
    opacity: 0.6;
  }
  .bar-timeoff-bg,
  .bar-logged-timeoff-bg {
    fill: white;
  }
  .bar-timeoff,
  .bar-logged-timeoff {
    fill: url('#timeoff-stripe');
    opacity: 0.5;

    @media print {
      fill: ${({ theme }) => theme.grey};
    }
  }
  .bar-available,
  .bar-logged-available {
    fill: ${({ theme }) => theme.charcoalGrey};
  }
  .bar-logged-billable,
  .bar-logged-available,
  .bar-logged-timeoff {
    pointer-events: none;
  }
  .bar-handler,
  .bar-logged-handler {
    fill: transparent;
    stroke: none;
    outline: none;
  }

  .marker {
    overflow: visible;
    text-align: center;
  }
  .marker-content {
    outline: none;
  }
`;
