/*
 * Draws a paper clip as a filled outline, so the thickness of the wire is part of the path, not a
 * stroke width.
 */
import { solid } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconAttach', [
  solid(
    'M13.31 18.82L16.42 15.71A.75 .75 0 0 0 15.36 14.65L12.25 17.76A3.75 3.75 0 0 1 6.94 12.46L13.94 5.46A2.25 2.25 0 0 1 17.13 8.64L10.13 15.64A.75 .75 0 0 1 9.07 14.57L14.3 9.35A.75 .75 0 0 0 13.24 8.29L8 13.53A2.25 2.25 0 0 0 11.19 16.7L18.19 9.7A3.75 3.75 0 0 0 12.88 4.4L5.88 11.4A5.25 5.25 0 0 0 13.31 18.82z',
  ),
]);
