import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconReport = createEssentialIcon('IconReport', [
  line('M6.25 19.25v-6M12 19.25V4.75M17.75 19.25v-10'),
]);
