/*
 * Draws an arrow that runs down, then turns right, in a 16-unit box.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon(
  'IconArrowDownRight',
  [line('M3.25 2.75v5a2 2 0 0 0 2 2h7.5'), line('m9.5 6.5 3.25 3.25L9.5 13')],
  { fixed: { viewBox: '0 0 16 16' } },
);
