/*
 * Draws a key; its hole doesn't use `line` and so has no stroke width.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconKey', [
  line('M10.44 10.56 4.75 16.25v3h3.5v-2h2v-2h1.5l1.69-1.69a4.5 4.5 0 1 0-3-3z'),
  { d: 'M16 7.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', stroke: '#000' },
]);
