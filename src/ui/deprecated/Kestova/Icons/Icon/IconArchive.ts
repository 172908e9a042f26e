/*
 * Draws an archive box: a lid, a tapering body below it, and a short line for the handle.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconArchive', [
  line('M5.75 4.75h12.5a1 1 0 0 1 1 1v2.5a1 1 0 0 1-1 1H5.75a1 1 0 0 1-1-1v-2.5a1 1 0 0 1 1-1z'),
  line('m5.75 9.25.62 8.14a2 2 0 0 0 1.99 1.86h7.28a2 2 0 0 0 1.99-1.86l.62-8.14'),
  line('M10.25 12.75h3.5'),
]);
