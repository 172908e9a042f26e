import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconPlusCircle = createEssentialIcon('IconPlusCircle', [
  line('M12 4.75a7.25 7.25 0 1 0 0 14.5 7.25 7.25 0 0 0 0-14.5zM12 8.75v6.5M8.75 12h6.5'),
]);
