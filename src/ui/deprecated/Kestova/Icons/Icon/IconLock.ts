/*
 * Draws a closed padlock, with body and shackle in one path and one paint.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconLock', [
  line(
    'M6.75 10.25h10.5a1.5 1.5 0 0 1 1.5 1.5v5a2.5 2.5 0 0 1-2.5 2.5h-8.5a2.5 2.5 0 0 1-2.5-2.5v-5a1.5 1.5 0 0 1 1.5-1.5zM8.25 10.25V8.5a3.75 3.75 0 0 1 7.5 0v1.75',
  ),
]);
