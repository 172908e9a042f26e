/*
 * Draws an eye as two closed outlines, the lids and the round iris, both with the same explicit
 * colour.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconEye', [
  line(
    'M4.75 12C6.25 8.75 8.85 7 12 7s5.75 1.75 7.25 5c-1.5 3.25-4.1 5-7.25 5s-5.75-1.75-7.25-5z',
    { stroke: '#242C39' },
  ),
  line('M12 10.25a1.75 1.75 0 1 0 0 3.5 1.75 1.75 0 0 0 0-3.5z', { stroke: '#242C39' }),
]);
