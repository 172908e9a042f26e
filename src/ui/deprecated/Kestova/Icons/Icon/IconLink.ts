/*
 * Draws two links of a chain, the second being the first turned half round 12, 12.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconLink', [
  line('M12 16.95L10.41 18.54A3.5 3.5 0 0 1 5.46 13.59L8.29 10.76A3.5 3.5 0 0 1 13.24 10.76'),
  line('M12 7.05L13.59 5.46A3.5 3.5 0 0 1 18.54 10.41L15.71 13.24A3.5 3.5 0 0 1 10.76 13.24'),
]);
