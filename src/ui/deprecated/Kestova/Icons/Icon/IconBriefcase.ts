/*
 * Draws a briefcase: a rounded case, and one stroke forming the handle and both straps.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconBriefcase', [
  line('M6.75 7.75h10.5a2 2 0 0 1 2 2v7.5a2 2 0 0 1-2 2H6.75a2 2 0 0 1-2-2v-7.5a2 2 0 0 1 2-2z'),
  line('M8.75 16.25v-9.5a2 2 0 0 1 2-2h2.5a2 2 0 0 1 2 2v9.5'),
]);
