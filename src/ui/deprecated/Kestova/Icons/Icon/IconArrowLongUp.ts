/*
 * Draws an upward arrow, the mirror image of `IconArrowLongDown`.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconArrowLongUp', [line('M12 18.25V5.75m-4.75 4.75L12 5.75l4.75 4.75')]);
