import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconDownload = createEssentialIcon('IconDownload', [
  line('M4.75 15.25v2a2 2 0 0 0 2 2h10.5a2 2 0 0 0 2-2v-2', { stroke: 'currentColor' }),
  line('M12 4.75v9.5', { stroke: 'currentColor' }),
  line('m8.25 10.5 3.75 3.75 3.75-3.75', { stroke: 'currentColor' }),
]);
