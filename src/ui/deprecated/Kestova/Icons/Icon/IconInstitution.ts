/*
 * Draws a columned building from three paths: four columns, a roof and a floor.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconInstitution', [
  line('M6.75 9.25v10M10.25 9.25v10M13.75 9.25v10M17.25 9.25v10'),
  line('M12 4.75l7.25 4.5H4.75z'),
  line('M4.75 19.25h14.5'),
]);
