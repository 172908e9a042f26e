import { type IconShape, line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

/** A public building that leaves its lower right corner to a sign. */
/* @__NO_SIDE_EFFECTS__ */
export function createInstitutionIcon(name: string, sign: readonly IconShape[]) {
  return createIcon(name, [
    line('M6.75 9.25v10M10.25 9.25v10M13.75 9.25v1.75M17.25 9.25v1.75'),
    ...sign,
    line('M12 4.75l7.25 4.5H4.75z'),
    line('M4.75 19.25h6.5'),
  ]);
}
