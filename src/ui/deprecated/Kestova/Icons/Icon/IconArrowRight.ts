/*
 * Draws a right-pointing arrow, shaft and head in one path.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconArrowRight', [line('M4.75 12h14.5m-5.5-5.5 5.5 5.5-5.5 5.5')]);
