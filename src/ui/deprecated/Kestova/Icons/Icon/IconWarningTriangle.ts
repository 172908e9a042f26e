/*
 * Draws a red triangle with an exclamation mark, whose stem is bolder than the outline, on a
 * 20-unit box that a caller can't replace.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

const red = '#DC3D43';

export default createIcon(
  'IconWarningTriangle',
  [
    line(
      'M8.7 4.41a1.5 1.5 0 0 1 2.6 0l5.25 9.09a1.5 1.5 0 0 1-1.3 2.25H4.75a1.5 1.5 0 0 1-1.3-2.25z',
      { stroke: red },
    ),
    line('M10 8v2', { stroke: red, strokeWidth: 2 }),
    { d: 'M10 12.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', stroke: red },
  ],
  { fixed: { viewBox: '0 0 20 20' } },
);
