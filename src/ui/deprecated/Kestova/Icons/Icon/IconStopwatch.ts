/*
 * Draws a stopwatch with hands darker than its case, on a 24-unit box that a caller can't replace.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon(
  'IconStopwatch',
  [
    line('M12 9.5v3.75l2.25 1.5', { stroke: '#242C39' }),
    line('M12 6a7.25 7.25 0 1 0 0 14.5A7.25 7.25 0 0 0 12 6z', { stroke: '#344765' }),
    line('M12 6V3.25m-2.25 0h4.5', { stroke: '#344765' }),
  ],
  { fixed: { viewBox: '0 0 24 24' } },
);
