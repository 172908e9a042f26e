/*
 * Draws a small downward chevron in a 16-unit box, with its own stroke colour.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon(
  'IconChevronDropdown',
  [line('M5.25 6.75 8 9.5l2.75-2.75', { stroke: '#242C39' })],
  { fixed: { viewBox: '0 0 16 16' } },
);
