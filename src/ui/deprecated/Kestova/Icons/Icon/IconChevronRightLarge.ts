/*
 * Draws a right-pointing chevron, larger than `IconChevronRight`, with a stroke width of 2.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconChevronRightLarge', [line('m9 6 6 6-6 6', { strokeWidth: 2 })]);
