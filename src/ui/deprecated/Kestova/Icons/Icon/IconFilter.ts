/*
 * Draws a funnel from three centred lines that shorten downwards: 14.5, 8 and 2 units.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconFilter', [
  line('M4.75 7.25h14.5', { stroke: '#344765' }),
  line('M8 12h8', { stroke: '#344765' }),
  line('M11 16.75h2', { stroke: '#344765' }),
]);
