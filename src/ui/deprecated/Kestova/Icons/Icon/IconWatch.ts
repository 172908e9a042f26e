/*
 * Draws a stopwatch with a side button as one path, so all its parts share one paint.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export const IconWatch = createIcon(
  'IconWatch',
  [
    line(
      'M12 6a7.25 7.25 0 1 0 0 14.5A7.25 7.25 0 0 0 12 6zm0 0V3.25m-2.25 0h4.5M18.25 6.25l1-1M12 9.5v3.75l2.25 1.5',
    ),
  ],
  { fixed: { viewBox: '0 0 24 24' } },
);
