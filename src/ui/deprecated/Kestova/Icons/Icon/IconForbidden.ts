/*
 * Draws a circle struck through by a slash that ends on its rim.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconForbidden', [
  line('M12 4.75a7.25 7.25 0 1 0 0 14.5 7.25 7.25 0 0 0 0-14.5z', { stroke: '#344765' }),
  line('m6.87 6.87 10.26 10.26', { stroke: '#344765' }),
]);
