/*
 * Draws two tall bars far apart, where `IconDensityCompact` fits three thin ones into the same
 * height.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconDensityComfortable', [
  line('M5.75 4.75h12.5a1 1 0 0 1 1 1v2.5a1 1 0 0 1-1 1H5.75a1 1 0 0 1-1-1v-2.5a1 1 0 0 1 1-1z'),
  line('M5.75 14.75h12.5a1 1 0 0 1 1 1v2.5a1 1 0 0 1-1 1H5.75a1 1 0 0 1-1-1v-2.5a1 1 0 0 1 1-1z'),
]);
