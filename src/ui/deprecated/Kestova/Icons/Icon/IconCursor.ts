/*
 * Draws a mouse pointer with a tail from its inner corner.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconCursor', [
  line('m4.75 4.75 12.5 4.75L12 12l-2.5 5.25z'),
  line('m12 12 7.25 7.25'),
]);
