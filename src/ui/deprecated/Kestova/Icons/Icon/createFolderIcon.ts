import { type IconShape, line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

/** A folder that leaves its lower right corner to a sign. */
/* @__NO_SIDE_EFFECTS__ */
export function createFolderIcon(name: string, sign: readonly IconShape[]) {
  return createIcon(name, [
    line('M19.25 11.25v-2a2 2 0 0 0-2-2H4.75v10a2 2 0 0 0 2 2h4.5'),
    line('M4.75 7.25v-.5a2 2 0 0 1 2-2h2.67a2 2 0 0 1 1.42.59l1.91 1.91'),
    ...sign,
  ]);
}
