import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconSortDescending = createEssentialIcon('IconSortDescending', [
  line('M4.75 6.25h7M4.75 12h4.5M4.75 17.75h2.5M16.25 5.25v13.5M13 15.5l3.25 3.25 3.25-3.25'),
]);
