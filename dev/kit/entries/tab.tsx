/*
 * Shows the older tab with its label, counter, error mark and colours, both alone and in the
 * header of a dialog. Props alone decide each look: no state or handler is involved, so pressing a
 * tab here doesn't make it the active one.
 */
import { ModalHeader } from '@/ui/deprecated/Modal/ModalHeader';
import Tab from '@/ui/deprecated/Tab';
import type { Entry } from '../Entry';

/**
 * The header's padding is set to 0 so that it adds none around the tabs.
 */
export default {
  title: 'Tab',
  group: 'Older kit',
  isAlwaysLight: true,
  isPressable: true,
  overflowsBecause: 'the error mark’s empty edge reaches into the gap to the next tab',
  states: {
    'active, not': (
      <div>
        <Tab label="Info" active />
        <Tab label="Time off" />
      </div>
    ),
    'counter, error': (
      <div>
        <Tab label="Tasks" counter={12} />
        <Tab label="Access" hasError counter={2} />
      </div>
    ),
    off: <Tab label="Away" disabled />,
    color: (
      <div>
        <Tab label="Late" color="red" active />
        <Tab label="Soon" color="darkOrange" counter={3} />
      </div>
    ),
    'in a dialog': (
      <ModalHeader style={{ padding: 0 }}>
        <Tab label="Task" active />
        <Tab label="Time off" />
      </ModalHeader>
    ),
  },
} satisfies Entry;
