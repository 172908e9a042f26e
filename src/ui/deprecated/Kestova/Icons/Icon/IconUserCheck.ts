/*
 * Draws a person with a tick in the free corner.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createPersonIcon } from './createPersonIcon';

export default createPersonIcon('IconUserCheck', [line('m14.25 16.75 1.75 1.75 3.25-3.25')]);
