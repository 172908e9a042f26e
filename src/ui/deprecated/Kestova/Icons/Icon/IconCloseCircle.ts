/*
 * Draws a circle around a cross whose arms stop short of the rim.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconCloseCircle', [
  line('M12 4.75a7.25 7.25 0 1 0 0 14.5 7.25 7.25 0 0 0 0-14.5z'),
  line('m9.75 9.75 4.5 4.5'),
  line('m14.25 9.75-4.5 4.5'),
]);
