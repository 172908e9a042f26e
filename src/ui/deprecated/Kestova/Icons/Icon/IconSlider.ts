/*
 * Draws two sliders; each track comes in two pieces that stop at the rim of its round knob.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconSlider', [
  line('M4.75 8.25H7'),
  line('M11.5 8.25h7.75'),
  line('M9.25 6a2.25 2.25 0 1 0 0 4.5 2.25 2.25 0 0 0 0-4.5z'),
  line('M4.75 15.75h7.75'),
  line('M17 15.75h2.25'),
  line('M14.75 13.5a2.25 2.25 0 1 0 0 4.5 2.25 2.25 0 0 0 0-4.5z'),
]);
