import { Checkbox } from '@/ui/components/Checkbox/Checkbox';
import type { Entry } from '../Entry';

export default {
  title: 'Checkbox',
  group: 'Newer kit',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    default: <Checkbox label="Fixed end date" />,
    checked: <Checkbox label="Fixed end date" defaultChecked />,
    small: <Checkbox label="Fixed end date" size="small" />,
    'small, checked': <Checkbox label="Fixed end date" size="small" defaultChecked />,
    'read-only': <Checkbox label="Fixed end date" readOnly />,
    'read-only, checked': <Checkbox label="Fixed end date" readOnly defaultChecked />,
    off: <Checkbox label="Fixed end date" disabled />,
    'off, checked': <Checkbox label="Fixed end date" disabled defaultChecked />,
    'without a label': <Checkbox defaultChecked />,
  },
} satisfies Entry;
