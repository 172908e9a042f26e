import { solid } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconProjectConfirmed = createEssentialIcon('IconProjectConfirmed', [
  solid(
    'M18.87 7.6L12.37 3.85A.75 .75 0 0 0 11.63 3.85L5.13 7.6A.75 .75 0 0 0 4.75 8.25V15.75A.75 .75 0 0 0 5.13 16.4L11.63 20.15A.75 .75 0 0 0 12.37 20.15L18.87 16.4A.75 .75 0 0 0 19.25 15.75V8.25A.75 .75 0 0 0 18.87 7.6zM12 5.37L6.25 8.68V15.32L12 18.63L17.75 15.32V8.68L12 5.37z',
  ),
  {
    d: 'M12.25 8.07L15.28 9.82A.5 .5 0 0 1 15.53 10.25V13.75A.5 .5 0 0 1 15.28 14.18L12.25 15.93A.5 .5 0 0 1 11.75 15.93L8.72 14.18A.5 .5 0 0 1 8.47 13.75V10.25A.5 .5 0 0 1 8.72 9.82L11.75 8.07A.5 .5 0 0 1 12.25 8.07z',
    fill: '#000',
  },
]);
