/*
 * Draws a tick, which `List` hands to each of its rows.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export const IconCheck = createIcon('IconCheck', [line('m5.5 12.75 4.25 4.25L18.5 7.5')]);

export default IconCheck;
