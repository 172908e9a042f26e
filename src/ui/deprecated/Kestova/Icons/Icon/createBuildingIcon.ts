import { type IconShape, line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

/** An office building that leaves its lower right corner to a sign. */
/* @__NO_SIDE_EFFECTS__ */
export function createBuildingIcon(name: string, sign: readonly IconShape[]) {
  return createIcon(name, [
    line('M6.75 19.25V6.75a2 2 0 0 1 2-2h6.5a2 2 0 0 1 2 2v4'),
    line('M4.75 19.25h6.5'),
    { d: 'M10 7a1 1 0 1 0 0 2 1 1 0 0 0 0-2z', fill: '#000' },
    { d: 'M14 7a1 1 0 1 0 0 2 1 1 0 0 0 0-2z', fill: '#000' },
    { d: 'M10 11a1 1 0 1 0 0 2 1 1 0 0 0 0-2z', fill: '#000' },
    { d: 'M14 11a1 1 0 1 0 0 2 1 1 0 0 0 0-2z', fill: '#000' },
    ...sign,
  ]);
}
