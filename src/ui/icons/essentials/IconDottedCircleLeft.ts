import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconDottedCircleLeft = createEssentialIcon('IconDottedCircleLeft', [
  line(
    'M12 4.75a7.25 7.25 0 0 0 0 14.5zM15.01 5.4A7.25 7.25 0 0 1 17.7 7.52M19.04 10.28A7.25 7.25 0 0 1 19.04 13.72M17.7 16.48A7.25 7.25 0 0 1 15.01 18.6',
  ),
]);
