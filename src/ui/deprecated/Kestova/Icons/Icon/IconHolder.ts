/*
 * Draws a cut-off ring as one filled path, whose two outlines make it 1.5 units thick.
 */
import { solid } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export const IconHolder = createIcon('IconHolder', [
  solid(
    'M19.78 11.47A.75 .75 0 0 1 20 12A8 8 0 1 1 12 4A.75 .75 0 0 1 12.53 4.22L19.78 11.47zM11.29 5.54A8 8 0 0 0 18.46 12.71A6.5 6.5 0 1 1 11.29 5.54z',
  ),
]);
