/*
 * Draws a lightning bolt on a 20-unit grid, hence the `viewBox`.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconBolt', [line('M11.25 3.25l-6.5 8h4.5l-.5 5.5 6.5-8h-4.5z')], {
  defaults: { viewBox: '0 0 20 20' },
});
