/*
 * Draws a paper plane pointing up, with a short crease.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconSend', [
  line('m12 4.75 7.25 14.5-7.25-3.5-7.25 3.5z'),
  line('M12 15.75v-4'),
]);
