/*
 * Draws DropdownSelect once for each of its four appearances. The one option is also the value and
 * nothing handles a change, so the states differ in appearance alone.
 */
import { DropdownSelect } from '@/ui/deprecated/DropdownSelect';
import type { Entry } from '../Entry';

const draw = (appearance: 'default' | 'clear' | 'text' | 'empty') => (
  <DropdownSelect appearance={appearance} options={[{ value: 1, label: 'Design' }]} value={1} />
);

export default {
  title: 'Dropdown select, its looks',
  group: 'Older kit',
  isAlwaysLight: true,
  isPressable: true,
  overflowsBecause: 'the arrow’s drawing has room around it, which its box leaves out',
  states: {
    default: draw('default'),
    clear: draw('clear'),
    text: draw('text'),
    empty: draw('empty'),
  },
} satisfies Entry;
