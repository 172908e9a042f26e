/*
 * Draws a stopwatch whose hand is a shape of its own, so that `pathSeconds` turns it alone.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';
import { pathSeconds } from './IconActiveTimer.css';

export const IconActiveTimer = createIcon('IconActiveTimer', [
  line('M12 6a7.25 7.25 0 1 0 0 14.5A7.25 7.25 0 0 0 12 6zm0 0V3.25m-2.25 0h4.5M18.25 6.25l1-1'),
  { d: 'M12 13.25v-4.8', stroke: '#000', strokeLinecap: 'round', className: pathSeconds },
]);
