/*
 * Draws a rounded window with a prompt sign near its left edge.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconTerminal', [
  line('M6.75 4.75h10.5a2 2 0 0 1 2 2v10.5a2 2 0 0 1-2 2H6.75a2 2 0 0 1-2-2V6.75a2 2 0 0 1 2-2z'),
  line('m8.25 9 3 3-3 3'),
]);
