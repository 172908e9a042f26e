/*
 * Draws a left-pointing chevron, the mirror image of `IconChevronRight`.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconChevronLeft', [line('M13.5 8.75 10.25 12l3.25 3.25')]);
