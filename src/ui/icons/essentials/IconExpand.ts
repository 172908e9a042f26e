import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconExpand = createEssentialIcon('IconExpand', [
  line('M7.75 9 12 4.75 16.25 9'),
  line('M7.75 15 12 19.25 16.25 15'),
]);
