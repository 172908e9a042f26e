/*
 * Draws a triangle with rounded corners that points right, outlined 2 units wide.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export const IconPlay = createIcon('IconPlay', [
  line(
    'M8.75 6.9v10.2a.75.75 0 0 0 1.14.64l8.3-5.1a.75.75 0 0 0 0-1.28l-8.3-5.1a.75.75 0 0 0-1.14.64z',
    { strokeWidth: 2 },
  ),
]);
