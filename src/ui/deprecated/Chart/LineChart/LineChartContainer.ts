/*
 * Styles what D3 draws inside the chart, reaching it by class name because those elements are not
 * React's.
 */
import styled from 'styled-components';
import { CHART_FONT } from '../chartFont';

/**
 * Circles and vertical lines start out transparent until an inline opacity shows them, and let the
 * pointer through. The overlay is transparent too but still receives events, which `display: none`
 * would prevent.
 */
export const LineChartContainer = styled.div`
  height: 304px;
  margin: 10px auto -11px;

  svg {
    display: block;
    margin: 0 auto 10px;
    overflow: visible;
  }

  .axis .tick line {
    display: none;
  }
  .tick text {
    color: ${({ theme }) => theme.blueGrey};
    font-family: ${CHART_FONT};
    font-size: 14px;
    fill: currentColor;
  }
  .tick .today-label {
    color: ${({ theme }) => theme.charcoalGrey};
    font-weight: bold;
  }
  .reference-label {
    fill: white;
    font-size: 11px;
    font-weight: 600;
  }

  .grid line {
    stroke: black;
    stroke-opacity: 0.12;
    shape-rendering: crispEdges;
  }
  .grid .domain {
    stroke-width: 0;
  }

  .data-circle,
  .data-line-vertical {
    opacity: 0;
    pointer-events: none;
  }
  .overlay {
    opacity: 0;
  }

  rect,
  circle,
  .marker-content {
    outline: none;
  }
  .marker {
    overflow: visible;
    text-align: center;
  }
`;
