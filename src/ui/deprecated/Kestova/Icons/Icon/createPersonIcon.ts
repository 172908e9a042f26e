import { type IconShape, line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

/** A person who leaves the lower right corner to a sign. */
/* @__NO_SIDE_EFFECTS__ */
export function createPersonIcon(name: string, sign: readonly IconShape[]) {
  return createIcon(name, [
    line('M10.25 4.75a3.25 3.25 0 1 0 0 6.5 3.25 3.25 0 0 0 0-6.5z'),
    line('M10.25 14.25c-3.1 0-5.1 1.45-5.48 3.85a1 1 0 0 0 1 1.15h4.98'),
    ...sign,
  ]);
}
