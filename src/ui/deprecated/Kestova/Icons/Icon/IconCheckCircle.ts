/*
 * Draws a circle around a tick whose lower corner is slightly rounded.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconCheckCircle', [
  line('M12 4.75a7.25 7.25 0 1 0 0 14.5 7.25 7.25 0 0 0 0-14.5z'),
  line('m9 12.25 1.5 1.5a.7.7 0 0 0 1 0l3.75-3.75'),
]);
