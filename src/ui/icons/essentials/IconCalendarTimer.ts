import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconCalendarTimer = createEssentialIcon('IconCalendarTimer', [
  line(
    'M10.25 19.25h-3.5a2 2 0 0 1-2-2v-8.5a2 2 0 0 1 2-2h10.5a2 2 0 0 1 2 2v1.5M8.25 4.75v3.5M15.75 4.75v3.5M16.25 12.75a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7zM16.25 14.75v1.75l1.25.75',
    { stroke: 'currentColor' },
  ),
]);
