/*
 * Draws a page with a folded corner, its lower edge left open for a downward arrow.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconDownload', [
  line(
    'M7.25 19.25a2 2 0 0 1-2-2V6.75a2 2 0 0 1 2-2h6.5l5 5v7.5a2 2 0 0 1-2 2M13.75 4.75v4a1 1 0 0 0 1 1h4',
  ),
  line('M12 12.25v7'),
  line('M9.75 17 12 19.25 14.25 17'),
]);
