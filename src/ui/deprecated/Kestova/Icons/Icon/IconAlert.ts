/*
 * Draws a disc; the exclamation mark, wound the opposite way, is cut out.
 */
import { createIcon } from './createIcon';

export default createIcon('IconAlert', [
  { d: 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20zm-1 5h2v6h-2V7zm0 8h2v2h-2v-2z', fill: '#000' },
]);
