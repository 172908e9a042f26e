/*
 * Draws three staggered bars; the middle one spans the width of both others.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

const bar = { stroke: '#242C39', strokeWidth: 2.5 };

export default createIcon('IconTimeline', [
  line('M5.25 6.25h6', bar),
  line('M5.25 12h13.5', bar),
  line('M12.75 17.75h6', bar),
]);
