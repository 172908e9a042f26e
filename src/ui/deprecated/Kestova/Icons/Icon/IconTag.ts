/*
 * Draws a label with a small hole near its upper right corner; the hole doesn't use `line`.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconTag', [
  line(
    'M19.25 4.75v6.67a2 2 0 0 1-.59 1.42l-5.83 5.83a2 2 0 0 1-2.83 0L5.33 14a2 2 0 0 1 0-2.83l5.83-5.83a2 2 0 0 1 1.42-.59z',
    { stroke: '#242C39' },
  ),
  { d: 'M15.75 7.75a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', stroke: '#242C39' },
]);
