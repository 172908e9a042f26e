/*
 * Draws a person, as a round head above closed shoulders, both centred on x = 12.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

export default createIcon('IconUser', [
  line('M12 4.75a3.25 3.25 0 1 0 0 6.5 3.25 3.25 0 0 0 0-6.5z'),
  line(
    'M12 14.25c-3.1 0-5.1 1.45-5.48 3.85a1 1 0 0 0 1 1.15h8.96a1 1 0 0 0 1-1.15c-.38-2.4-2.38-3.85-5.48-3.85z',
  ),
]);
