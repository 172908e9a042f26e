/*
 * Draws a downward arrow, shaft and head in one path.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconArrowLongDown', [
  line('M12 5.75v12.5m-4.75-4.75L12 18.25l4.75-4.75'),
]);
