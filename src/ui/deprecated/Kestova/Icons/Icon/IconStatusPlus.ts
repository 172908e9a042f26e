/*
 * Draws an open three-cornered outline with a plus; the index calls it `IconStatusAdd`.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconStatusPlus', [
  line('M11.25 19.25h-5.5a1 1 0 0 1-1-1v-13a.5.5 0 0 1 .85-.35l7.9 7.89'),
  line('M16.75 14.25v5'),
  line('M14.25 16.75h5'),
]);
