/*
 * Draws an arrow that leaves a box to the right, through the side left open.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconLogout', [
  line('m15.75 8.5 3.5 3.5-3.5 3.5', { stroke: '#344765' }),
  line('M9.75 12h9.5', { stroke: '#344765' }),
  line('M13.25 4.75h-6.5a2 2 0 0 0-2 2v10.5a2 2 0 0 0 2 2h6.5', { stroke: '#344765' }),
]);
