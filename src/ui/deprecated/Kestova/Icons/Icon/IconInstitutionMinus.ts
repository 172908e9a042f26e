/*
 * Draws a public building with a minus in its free corner.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createInstitutionIcon } from './createInstitutionIcon';

export default createInstitutionIcon('IconInstitutionMinus', [line('M14.25 16.75h5')]);
