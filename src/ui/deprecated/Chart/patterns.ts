import type { Selection } from 'd3-selection';

/** The group into which a chart draws everything. */
export type Drawing = Selection<SVGGElement, unknown, null, undefined>;

// The ids are names for the whole page: styles refer to them, and charts repeat them.

export const createTimeoffStripes = (svg: Drawing) => {
  const definitions = svg.append('defs');
  definitions
    .append('pattern')
    .attr('id', 'timeoff-stripe')
    .attr('patternUnits', 'userSpaceOnUse')
    .attr('width', 3)
    .attr('height', 3)
    .attr('patternTransform', 'rotate(45)')
    .append('line')
    .attr('x1', 0)
    .attr('y1', 0)
    .attr('x2', 0)
    .attr('y2', 10)
    .attr('stroke', 'black')
    .attr('stroke-width', 1);

  const checkerboard = definitions
    .append('pattern')
    .attr('id', 'tentative-checkerboard')
    .attr('patternUnits', 'userSpaceOnUse')
    .attr('width', 4)
    .attr('height', 4);
  for (const corner of [0, 2]) {
    checkerboard
      .append('rect')
      .attr('x', corner)
      .attr('y', corner)
      .attr('width', 2)
      .attr('height', 2)
      .attr('fill', 'white');
  }
};

export const createDropShadowFilter = (svg: Drawing) => {
  svg
    .append('defs')
    .append('filter')
    .attr('id', 'drop-shadow')
    // As much room on all sides, so that no side of the shadow is cut.
    .attr('x', '-125%')
    .attr('y', '-125%')
    .attr('width', '350%')
    .attr('height', '350%')
    .append('feDropShadow')
    .attr('dx', 0)
    .attr('dy', 2)
    .attr('stdDeviation', 2.5)
    .attr('flood-opacity', 0.2);
};
