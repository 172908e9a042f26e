/*
 * Draws a right-pointing chevron, half as wide as it is high.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconChevronRight', [line('M10.5 8.75 13.75 12l-3.25 3.25')]);
