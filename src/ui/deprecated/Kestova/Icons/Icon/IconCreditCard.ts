/*
 * Draws a payment card with a line across it for the stripe.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconCreditCard', [
  line('M6.75 6.75h10.5a2 2 0 0 1 2 2v6.5a2 2 0 0 1-2 2H6.75a2 2 0 0 1-2-2v-6.5a2 2 0 0 1 2-2z'),
  line('M4.75 10.25h14.5'),
]);
