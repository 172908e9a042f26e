/*
 * Draws a shield with a tick inside, whose lower bend is rounded by a small arc.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconShieldTick', [
  line(
    'M12 4.75l5.59 2.05a1 1 0 0 1 .66.94V12c0 3.5-2.35 5.95-6.25 7.25-3.9-1.3-6.25-3.75-6.25-7.25V7.74a1 1 0 0 1 .66-.94z',
  ),
  line('m9 12.25 1.5 1.5a.7.7 0 0 0 1 0l3.5-3.5'),
]);
