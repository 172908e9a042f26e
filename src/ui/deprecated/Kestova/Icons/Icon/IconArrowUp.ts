/*
 * Draws a small upward chevron, the mirror image of `IconArrowDown`.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconArrowUp', [line('m8.75 13.5 3.25-3.25 3.25 3.25')]);
