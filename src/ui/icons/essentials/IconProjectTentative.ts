import { solid } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconProjectTentative = createEssentialIcon('IconProjectTentative', [
  solid(
    'M18.87 7.6L12.37 3.85A.75 .75 0 0 0 11.63 3.85L5.13 7.6A.75 .75 0 0 0 4.75 8.25V15.75A.75 .75 0 0 0 5.13 16.4L11.63 20.15A.75 .75 0 0 0 12.37 20.15L18.87 16.4A.75 .75 0 0 0 19.25 15.75V8.25A.75 .75 0 0 0 18.87 7.6zM12 5.37L6.25 8.68V15.32L12 18.63L17.75 15.32V8.68L12 5.37z',
  ),
]);
