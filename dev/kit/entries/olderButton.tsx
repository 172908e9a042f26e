/*
 * Draws the deprecated Button once per appearance with the same words, so that the looks can be
 * compared. The primary state passes no appearance and thus shows the component's default.
 */
import Button from '@/ui/deprecated/Button';
import type { Entry } from '../Entry';

const draw = (props: Parameters<typeof Button>[0]) => <Button {...props}>Start timer</Button>;

export default {
  title: 'Button',
  group: 'Older kit',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    primary: draw({}),
    secondary: draw({ appearance: 'secondary' }),
    'secondary-dark': draw({ appearance: 'secondary-dark' }),
    tertiary: draw({ appearance: 'tertiary' }),
    ghost: draw({ appearance: 'ghost' }),
    clear: draw({ appearance: 'clear' }),
    danger: draw({ appearance: 'danger' }),
  },
} satisfies Entry;
