/*
 * Draws an arrow down into a tray, with strokes that no caller can make scale.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon(
  'IconImport',
  [
    line('M4.75 15.25v2a2 2 0 0 0 2 2h10.5a2 2 0 0 0 2-2v-2'),
    line('M12 4.75v10.5'),
    line('m8.25 11.5 3.75 3.75 3.75-3.75'),
  ],
  { fixed: { iconNoScalingStroke: true } },
);
