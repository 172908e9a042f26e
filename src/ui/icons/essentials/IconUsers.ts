import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createEssentialIcon } from './createEssentialIcon';

export const IconUsers = createEssentialIcon('IconUsers', [
  line(
    'M9.25 4.75a3.25 3.25 0 1 0 0 6.5 3.25 3.25 0 0 0 0-6.5zM9.25 14.25c-2.5 0-4.15 1.4-4.48 3.8a1.05 1.05 0 0 0 1.05 1.2h6.86a1.05 1.05 0 0 0 1.05-1.2c-.33-2.4-1.98-3.8-4.48-3.8zM14.75 4.9a3.25 3.25 0 0 1 0 6.2M16.25 14.6c1.75.5 2.75 1.7 3 3.5a1.05 1.05 0 0 1-1.05 1.15h-1.2',
  ),
]);
