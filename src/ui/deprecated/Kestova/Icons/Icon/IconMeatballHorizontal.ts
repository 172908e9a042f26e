/*
 * Draws three small rings in a row, 5 units apart, stroked in the current text colour.
 */
import { createIcon } from './createIcon';

export const IconMeatballHorizontal = createIcon('IconMeatballHorizontal', [
  { d: 'M7 11.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', stroke: 'currentColor' },
  { d: 'M12 11.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', stroke: 'currentColor' },
  { d: 'M17 11.5a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1z', stroke: 'currentColor' },
]);
