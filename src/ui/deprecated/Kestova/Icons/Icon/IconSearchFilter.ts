/*
 * Draws a magnifying glass, open at the upper right to leave room for two filter lines.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconSearchFilter', [
  line('M10.25 4.8A6.25 6.25 0 1 0 17.13 12.25M15.42 15.42l3.83 3.83', { stroke: '#242C39' }),
  line('M14.25 4.75h5', { stroke: '#242C39' }),
  line('M15.75 7.75h2', { stroke: '#242C39' }),
]);
