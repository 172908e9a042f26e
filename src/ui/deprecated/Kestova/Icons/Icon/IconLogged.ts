/*
 * Draws an alarm clock: hands, a round case and two short strokes above it.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconLogged', [
  line('M12 9.5V13l2.25 1.5'),
  line('M12 6.75a6.25 6.25 0 1 0 0 12.5 6.25 6.25 0 0 0 0-12.5z'),
  line('m17.25 4.75 2 2'),
  line('m6.75 4.75-2 2'),
]);
