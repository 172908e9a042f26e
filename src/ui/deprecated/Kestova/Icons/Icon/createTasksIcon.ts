import { type IconShape, line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

/** A long and a short task, with a sign at the lower right. */
/* @__NO_SIDE_EFFECTS__ */
export function createTasksIcon(name: string, sign: readonly IconShape[]) {
  return createIcon(name, [
    line(
      'M6.25 4.75h11.5a1.5 1.5 0 0 1 1.5 1.5v2.5a1.5 1.5 0 0 1-1.5 1.5H6.25a1.5 1.5 0 0 1-1.5-1.5v-2.5a1.5 1.5 0 0 1 1.5-1.5z',
    ),
    line(
      'M6.25 13.75h2.5a1.5 1.5 0 0 1 1.5 1.5v2.5a1.5 1.5 0 0 1-1.5 1.5h-2.5a1.5 1.5 0 0 1-1.5-1.5v-2.5a1.5 1.5 0 0 1 1.5-1.5z',
    ),
    ...sign,
  ]);
}
