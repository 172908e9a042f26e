import { solid } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconUserPlus = createEssentialIcon('IconUserPlus', [
  solid(
    'M10.25 12A4 4 0 1 1 14.25 8A4 4 0 0 1 10.25 12zM8.48 9.77A2.5 2.5 0 1 1 10.25 10.5A2.5 2.5 0 0 1 8.48 9.77zM17.5 13.75V15.75H19.5A.75 .75 0 0 1 19.5 17.25H17.5V19.25A.75 .75 0 0 1 16 19.25V17.25H14A.75 .75 0 0 1 14 15.75H16V13.75A.75 .75 0 0 1 17.5 13.75zM6.92 15.89Q8.18 15 10.25 15A.75 .75 0 0 0 10.25 13.5Q7.7 13.5 6.06 14.66A4.82 4.82 0 0 0 4.03 17.98A1.75 1.75 0 0 0 5.78 20H10.75A.75 .75 0 0 0 10.75 18.5H5.76A.25 .25 0 0 1 5.51 18.22A3.38 3.38 0 0 1 6.92 15.89z',
  ),
]);
