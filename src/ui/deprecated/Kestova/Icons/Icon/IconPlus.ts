/*
 * Draws a plus of two 13.5-unit strokes that cross at 12, 12.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconPlus', [
  line('M12 5.25v13.5', { stroke: '#344765' }),
  line('M5.25 12h13.5', { stroke: '#344765' }),
]);
