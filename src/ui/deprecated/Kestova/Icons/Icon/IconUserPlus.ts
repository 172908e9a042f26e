/*
 * Draws one person with a plus in the free corner.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createPersonIcon } from './createPersonIcon';

export default createPersonIcon('IconUserPlus', [line('M16.75 14.25v5'), line('M14.25 16.75h5')]);
