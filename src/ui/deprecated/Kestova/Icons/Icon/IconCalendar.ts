/*
 * Draws a calendar page with two rings across its top edge and a line under its header.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconCalendar', [
  line('M6.75 6.75h10.5a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2H6.75a2 2 0 0 1-2-2v-8.5a2 2 0 0 1 2-2z'),
  line('M8.25 4.75v3.5'),
  line('M15.75 4.75v3.5'),
  line('M7.75 11.25h8.5'),
]);
