/*
 * Draws a small downward chevron, which `Dropdown` shows on its button.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconArrowDown', [line('m8.75 10.5 3.25 3.25 3.25-3.25')]);
