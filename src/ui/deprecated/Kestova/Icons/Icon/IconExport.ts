/*
 * Draws an arrow rising out of an open tray, and asks for strokes that don't scale.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon(
  'IconExport',
  [
    line('M4.75 15.25v2a2 2 0 0 0 2 2h10.5a2 2 0 0 0 2-2v-2'),
    line('M12 14.25v-9.5'),
    line('M8.25 8.5 12 4.75l3.75 3.75'),
  ],
  { fixed: { iconNoScalingStroke: true } },
);
