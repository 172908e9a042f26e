import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconCollapse = createEssentialIcon('IconCollapse', [
  line('m7.75 5.25 4.25 4.25 4.25-4.25'),
  line('m7.75 18.75 4.25-4.25 4.25 4.25'),
]);
