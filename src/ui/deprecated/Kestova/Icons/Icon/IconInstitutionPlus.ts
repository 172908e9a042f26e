/*
 * Draws a public building with a plus of two 5-unit strokes.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createInstitutionIcon } from './createInstitutionIcon';

export default createInstitutionIcon('IconInstitutionPlus', [
  line('M16.75 14.25v5'),
  line('M14.25 16.75h5'),
]);
