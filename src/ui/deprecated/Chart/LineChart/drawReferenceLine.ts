/*
 * Draws a horizontal line across the plot, with a text label on a rounded badge whose size follows
 * the measured text.
 */
import type { Drawing } from '../patterns';

type ReferenceLine = {
  /** In pixels, as is the width. */
  y: number;
  plotWidth: number;
  text: string;
};

export const drawReferenceLine = (plot: Drawing, { y, plotWidth, text }: ReferenceLine) => {
  plot
    .append('path')
    .attr('d', `M0,${y}H${plotWidth}`)
    .attr('fill', 'none')
    .attr('stroke', 'black')
    .attr('stroke-width', 1)
    .attr('stroke-linejoin', 'round');

  const label = plot
    .append('text')
    .attr('id', 'ReferenceLabel')
    .attr('class', 'reference-label')
    .attr('y', y)
    .attr('dx', '1.5em')
    .attr('dy', '0.3em')
    .attr('text-anchor', 'start')
    .text(text);
  // The badge is appended after the label and would cover it, so the label is then raised to the
  // end.
  const badge = plot.append('rect').attr('rx', 4).attr('ry', 4).attr('fill', '#575f65');
  label.raise();
  const fitBadge = () => {
    const box = label.node()?.getBBox();
    if (!box) return;
    // A text box 80 wide at x 21 gets a badge 100 wide from x 11.
    badge
      .attr('x', box.x - 10)
      .attr('y', box.y - 1)
      .attr('width', box.width + 20)
      .attr('height', box.height + 4);
  };
  fitBadge();
  // Other letters are as wide as that only by chance.
  document.fonts?.ready.then(fitBadge);
};
