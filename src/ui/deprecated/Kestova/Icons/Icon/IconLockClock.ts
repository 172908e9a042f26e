/*
 * Draws an alarm clock with a small padlock over its open lower right part.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

/**
 * Undefined takes away the round joins of `line`, so the hands meet sharply.
 */
const clock = { strokeLinejoin: undefined };
const lock = { strokeWidth: 1.3 };

export default createIcon('IconLockClock', [
  line('M17.73 10.5A6.25 6.25 0 1 0 11.5 19.23', clock),
  line('M12 9.5V13l-2 2', clock),
  line(
    'M14.75 15.65h4.1a.5.5 0 0 1 .5.5v2.2a1 1 0 0 1-1 1h-3.1a1 1 0 0 1-1-1v-2.2a.5.5 0 0 1 .5-.5z',
    lock,
  ),
  line('M15.5 15.65v-1.1a1.3 1.3 0 0 1 2.6 0v1.1', lock),
  line('m17.25 4.75 2 2'),
  line('m6.75 4.75-2 2'),
]);
