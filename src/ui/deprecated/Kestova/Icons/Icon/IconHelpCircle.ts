/*
 * Draws a question mark in a circle on a fixed 32-unit box; its dot is a ring of radius 0.5 whose
 * 1-unit stroke closes the middle.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon(
  'IconHelpCircle',
  [
    line('M16 6.25a9.75 9.75 0 1 0 0 19.5 9.75 9.75 0 0 0 0-19.5z', { stroke: '#344765' }),
    line('M13 13.25a3 3 0 1 1 4.5 2.6c-.95.55-1.5 1.1-1.5 2.15', { stroke: '#344765' }),
    line('M16 20.75a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', { stroke: '#242C39', strokeWidth: 1 }),
  ],
  { fixed: { viewBox: '0 0 32 32' } },
);
