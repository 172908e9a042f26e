/*
 * Draws three upright bars on one base, the middle one being the tallest.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

const bar = { stroke: '#242C39', strokeWidth: 2 };

export default createIcon('IconReport', [
  line('M17 19V9', bar),
  line('M7 19v-5', bar),
  line('M12 19V5', bar),
]);
