/*
 * Gathers the fields that open something of their own and puts them in a dialog, so that layers
 * lie over layers. InDialog supplies the store and the dialog, and Fields is its content. The
 * checks find the fields by their labels and shown values, so renaming one here breaks them. Most
 * of the handlers do nothing, so those fields keep the value they are given.
 */
import { type ReactNode, useState } from 'react';
import { Provider } from 'react-redux';
import { WeekRangePicker } from '@/common/components/WeekRangePicker/WeekRangePicker';
import { createReduxStore } from '@/common/store/createReduxStore';
import { noop } from '@/libs/utils/noop';
import { Button } from '@/ui/deprecated/Button/Button';
import { ColorPicker } from '@/ui/deprecated/ColorPicker';
import { DatePicker } from '@/ui/deprecated/DatePicker';
import { DateRangePicker, rangeOpts } from '@/ui/deprecated/DateRangePicker';
import { DropdownSelect } from '@/ui/deprecated/DropdownSelect';
import { Dropdown } from '@/ui/deprecated/Kestova/Dropdowns';
import RichText from '@/ui/deprecated/Kestova/RichText';
import { Modal } from '@/ui/deprecated/Modal';
import { Popover } from '@/ui/deprecated/Tooltip/Popover';
import VirtualSelect from '@/ui/deprecated/VirtualSelect';
import type { Entry } from '../Entry';
import { Openable } from '../Openable';

/**
 * The function ignores its arguments, so the user has the same ids however often it is called.
 */
const store = createReduxStore({ currentUser: () => ({ cid: 1, admin_id: 1 }) });

/**
 * Far wider than the 160px that the fields allow, to try out both cutting off and wide menus. The
 * checks look for its first words, curly apostrophe included.
 */
const LONG_NAME =
  'Parents’ portal for evenings, trips and everything else that the school tells them';
const PHASES = [
  { value: 1, label: 'Design' },
  { value: 2, label: LONG_NAME },
];
/**
 * Months count from zero, so 2 is March, and the range runs from the 10th to the 19th in local
 * time.
 */
const MARCH = { start: new Date(2025, 2, 10), end: new Date(2025, 2, 19) };

/**
 * Starts with the long name chosen, so the button is cut off and the tick sits on the longest row
 * as soon as the menu opens.
 */
const Phase = () => {
  const [value, setValue] = useState<unknown>(2);
  return (
    <DropdownSelect
      options={PHASES}
      align="bottom"
      tickSelectedOption
      tickRight
      truncateAt={160}
      value={value}
      onChange={(option) => setValue(option.value)}
    />
  );
};

/** Whatever opens over something else. */
const Fields = () => (
  <div style={{ display: 'grid', gap: 16, justifyItems: 'start' }}>
    <Phase />
    <Dropdown aria-label="Unit" options={['Hours', LONG_NAME]} style={{ width: 160 }} />
    <div style={{ width: 260 }}>
      <VirtualSelect label="Task" options={PHASES} value={1} onChange={noop} />
    </div>
    <DatePicker label="Day" value={MARCH.start} onChange={noop} />
    <DateRangePicker rangeOpts={rangeOpts} value={MARCH} hidePrevNext onChange={noop} />
    <ColorPicker value="3451b2" onChange={noop} />
    <WeekRangePicker
      value="2025-03-10"
      today="2025-03-10"
      suvWeek={10}
      currentWeek={10}
      handleSelect={noop}
    />
    <Popover content={<button type="button">Within</button>}>
      <Button appearance="secondary">Details</Button>
    </Popover>
    <RichText
      label="Notes"
      style={{ width: 260 }}
      mentionsEnabled
      mentionsData={[{ name: 'Ann Lee', account_id: 1, people_id: 11 }]}
    />
  </div>
);

/**
 * The modal's isOpen is fixed, which leaves it to Openable whether the dialog is there. The same
 * `close` serves the modal's own closing and the Done button.
 */
const InDialog = ({ children }: { children: ReactNode }) => (
  <Provider store={store as never}>
    <Openable label="Open the dialog">
      {(close) => (
        <Modal isOpen width={360} onClose={close}>
          <Modal.Body>{children}</Modal.Body>
          <Modal.Actions>
            <Button onClick={close}>Done</Button>
          </Modal.Actions>
        </Modal>
      )}
    </Openable>
  </Provider>
);

export default {
  title: 'Layers',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    'menus and pickers in a dialog': (
      <InDialog>
        <Fields />
      </InDialog>
    ),
  },
} satisfies Entry;
