import { createEssentialIcon } from './createEssentialIcon';

export const IconPlaceholder = createEssentialIcon('IconPlaceholder', [
  {
    d: 'M12 4.25 19.75 12 12 19.75 4.25 12z',
    stroke: '#000',
    strokeWidth: 1.5,
    strokeLinejoin: 'round',
  },
]);
