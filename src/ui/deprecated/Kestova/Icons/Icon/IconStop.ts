/*
 * Draws a rounded square of 10 units, outlined 2 units wide.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export const IconStop = createIcon('IconStop', [
  line('M9 7h6a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2z', { strokeWidth: 2 }),
]);
