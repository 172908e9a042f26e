import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

const paint = { stroke: 'currentColor' };

export const IconCopy = createEssentialIcon('IconCopy', [
  line(
    'M10.75 8.75h6.5a2 2 0 0 1 2 2v6.5a2 2 0 0 1-2 2h-6.5a2 2 0 0 1-2-2v-6.5a2 2 0 0 1 2-2z',
    paint,
  ),
  line('M5.9 15.12a2 2 0 0 1-1.15-1.87v-6.5a2 2 0 0 1 2-2h6.5a2 2 0 0 1 1.87 1.15', paint),
]);
