/*
 * Draws a circle with a narrower ellipse and a crossbar inside, on a 20-unit box that a caller
 * can't replace.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon(
  'IconGlob',
  [
    line('M10 4a6 6 0 1 0 0 12 6 6 0 0 0 0-12z', { stroke: '#242C39' }),
    line('M10 4a2.5 6 0 1 0 0 12 2.5 6 0 0 0 0-12z', { stroke: '#242C39' }),
    line('M4 10h12', { stroke: '#242C39' }),
  ],
  { fixed: { viewBox: '0 0 20 20' } },
);
