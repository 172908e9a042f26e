/*
 * Draws a tilted parasol whose pole stands on a ground line.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconTimeoff', [
  line('M4.69 14.48a7.25 7.25 0 0 1 13.62-4.96z'),
  line('m11.5 12 2.64 7.25'),
  line('M9.25 19.25h10'),
]);
