/*
 * Draws a pulse line: one stroke up, down and back to level.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconActivity', [line('M4.75 12h2.5l2.5-7.25 4.5 14.5 2.5-7.25h2.5')]);
