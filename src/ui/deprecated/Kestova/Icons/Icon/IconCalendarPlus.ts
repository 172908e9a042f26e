/*
 * Draws the page of `IconCalendar` with its lower right corner left open for a plus sign.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconCalendarPlus', [
  line(
    'M11.25 19.25h-4.5a2 2 0 0 1-2-2v-8.5a2 2 0 0 1 2-2h10.5a2 2 0 0 1 2 2v2.5M8.25 4.75v3.5M15.75 4.75v3.5M7.75 11.25h8.5M16.75 14.25v5M14.25 16.75h5',
    { stroke: '#344765' },
  ),
]);
