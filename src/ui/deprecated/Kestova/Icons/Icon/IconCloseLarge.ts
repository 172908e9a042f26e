/*
 * Draws a cross 10.5 units wide, both diagonals in one path.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconCloseLarge', [line('m6.75 6.75 10.5 10.5M17.25 6.75 6.75 17.25')]);
