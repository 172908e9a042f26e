import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconPencilOutline = createEssentialIcon('IconPencilOutline', [
  line('M15.3 5.3a2.4 2.4 0 0 1 3.4 3.4L9.25 18.15l-4.5 1.1 1.1-4.5z'),
]);
