/*
 * Draws a small cross, six units wide, from two diagonals.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconClose', [line('m9 9 6 6'), line('m15 9-6 6')]);
