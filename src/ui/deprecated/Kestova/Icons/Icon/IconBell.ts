/*
 * Draws a bell in two strokes, the closed body and, below it, the open curve of the clapper.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconBell', [
  line(
    'M12 4.25A4.75 4.75 0 0 0 7.25 9v2.45c0 .7-.2 1.38-.58 1.96l-.98 1.47a.56.56 0 0 0 .47.87h11.68a.56.56 0 0 0 .47-.87l-.98-1.47a3.6 3.6 0 0 1-.58-1.96V9A4.75 4.75 0 0 0 12 4.25z',
  ),
  line('M10 18.75a3 3 0 0 0 4 0'),
]);
