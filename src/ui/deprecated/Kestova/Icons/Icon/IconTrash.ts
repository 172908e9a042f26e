/*
 * Draws a bin under a lid line, with a handle whose ends meet the lid.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export const IconTrash = createIcon('IconTrash', [
  line('m6.25 7.25.82 10.16a2 2 0 0 0 1.99 1.84h5.88a2 2 0 0 0 1.99-1.84l.82-10.16'),
  line('M4.25 7.25h15.5'),
  line('M9.25 7.25v-1a2 2 0 0 1 2-2h1.5a2 2 0 0 1 2 2v1'),
]);
