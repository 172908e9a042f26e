import { ModalHeader } from '@/ui/deprecated/Modal/ModalHeader';
import Tab from '@/ui/deprecated/Tab';
import type { Entry } from '../Entry';

export default {
  title: 'Tab',
  group: 'Older kit',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    row: (
      <div>
        <Tab label="Info" active />
        <Tab label="Projects" counter={12} />
        <Tab label="Access" hasError counter={2} />
        <Tab label="Away" disabled />
      </div>
    ),
    color: (
      <div>
        <Tab label="Late" color="red" active />
        <Tab label="Soon" color="darkOrange" counter={3} />
      </div>
    ),
    'in a dialog': (
      <ModalHeader>
        <Tab label="Task" active />
        <Tab label="Time off" />
      </ModalHeader>
    ),
  },
} satisfies Entry;
