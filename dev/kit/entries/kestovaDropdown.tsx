/*
 * Shows the dropdown at rest, disabled, and as a bare list held open. That list is made static, so
 * it takes up room in its state instead of floating over its neighbours.
 */
import { Dropdown } from '@/ui/deprecated/Kestova/Dropdowns';
import { List } from '@/ui/deprecated/Kestova/Dropdowns/List';
import type { Entry } from '../Entry';

const options = ['Day', 'Week', 'Month'];

export default {
  title: 'Dropdown',
  group: 'Design system',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    'at rest': <Dropdown options={options} style={{ width: 180 }} />,
    off: <Dropdown options={options} value="Week" disabled style={{ width: 180 }} />,
    'list, open': (
      <List
        options={options}
        value="Week"
        isOpen
        style={{ position: 'static', zIndex: 'auto', minWidth: 180 }}
      />
    ),
  },
} satisfies Entry;
