/*
 * Draws a folder: the body, then the tab that rises from its upper left.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconFolder', [
  line('M4.75 7.25h12.5a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H6.75a2 2 0 0 1-2-2z'),
  line('M4.75 7.25v-.5a2 2 0 0 1 2-2h2.67a2 2 0 0 1 1.42.59l1.91 1.91'),
]);
