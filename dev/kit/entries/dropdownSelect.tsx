/*
 * Shows DropdownSelect in its looks and edge cases, as named states of one kit entry. Phase keeps
 * the chosen value itself and hands it back to the select on each render. Actions gives its
 * options an onSelect instead, and an output beside the menu tells which one ran last. Props that
 * a state passes are spread over the defaults, so a state names just what differs.
 */
import { type ReactNode, useState } from 'react';
import { DropdownSelect } from '@/ui/deprecated/DropdownSelect';
import IconExport from '@/ui/deprecated/Kestova/Icons/Icon/IconExport';
import IconFolder from '@/ui/deprecated/Kestova/Icons/Icon/IconFolder';
import { IconMeatballHorizontal } from '@/ui/deprecated/Kestova/Icons/Icon/IconMeatballHorizontal';
import { IconTrash } from '@/ui/deprecated/Kestova/Icons/Icon/IconTrash';
import type { SelectOption } from '@/ui/deprecated/VirtualSelect/SelectOption';
import type { Entry } from '../Entry';

type Props = Partial<Parameters<typeof DropdownSelect>[0]>;

const PHASES: SelectOption[] = [
  { value: '', label: 'No phase' },
  { value: 1, label: 'Design' },
  { value: 2, label: 'Build', selectedLabel: 'Build, until June' },
  { value: 3, label: 'Closed', disabled: true },
];

/**
 * options, align and tickSelectedOption stand before the spread, so a state can replace them.
 * value and onChange stand after it: a value from a state is the starting choice and can't freeze
 * the select.
 */
const Phase = (props: Props) => {
  // The fallback is for null and undefined alone, so '' or 0 would be kept as a choice. A value of
  // 9 is kept too and matches no option in PHASES, which leaves the select without a choice.
  const [phase, setPhase] = useState<unknown>(props.value ?? 1);
  return (
    <DropdownSelect
      options={PHASES}
      align="bottom"
      tickSelectedOption
      {...props}
      value={phase}
      onChange={(option) => setPhase(option.value)}
    />
  );
};

/**
 * options comes after the spread, so these three stay whatever props are passed. The children
 * become what is pressed to open the menu.
 */
const Actions = ({ children, ...props }: Props) => {
  const [last, setLast] = useState('');
  return (
    <div style={{ display: 'flex', gap: 8 }}>
      <DropdownSelect
        appearance="empty"
        hideDownIcon
        align="bottom-left"
        distance={4}
        {...props}
        options={[
          { label: 'Preferences', onSelect: () => setLast('preferences') },
          {
            label: 'Open in browser',
            iconRight: <IconExport size={20} />,
            onSelect: () => setLast('web'),
          },
          {
            label: 'Delete',
            icon: <IconTrash size={20} />,
            appearance: 'danger',
            onSelect: () => setLast('delete'),
          },
        ]}
      >
        {children}
      </DropdownSelect>
      <output>{last}</output>
    </div>
  );
};

/**
 * Holds 220 px however small its children are, which leaves room under the button for an opened
 * menu.
 */
const Below = ({ children }: { children: ReactNode }) => (
  <div style={{ height: 220 }}>{children}</div>
);

const MANY = Array.from({ length: 40 }, (_, index) => ({ value: index, label: `Phase ${index}` }));

/**
 * The value is 1, as in Phase's default, so this folder is chosen without a value being passed.
 */
const folders = [{ value: 1, label: 'Website relaunch', icon: <IconFolder size={20} /> }];

export default {
  title: 'Dropdown select',
  group: 'Older kit',
  isAlwaysLight: true,
  overflowsBecause: 'the arrow’s drawing has room around it, which its box leaves out',
  states: {
    default: <Phase />,
    clear: <Phase appearance="clear" />,
    text: <Phase appearance="text" />,
    empty: <Phase appearance="empty" />,
    'with an icon': <Phase options={folders} appearance="clear" withIconLeft />,
    title: <Phase title="The phase that the time counts for" tickRight />,
    truncateAt: <Phase options={folders} truncateAt={140} />,
    'without a choice': <Phase value={9} showDownIconWhenNoValue />,
    'more than the window holds': <Phase options={MANY} value={25} />,
    'a menu of actions': (
      <Below>
        <Actions>
          <IconMeatballHorizontal title="More" />
        </Actions>
      </Below>
    ),
  },
} satisfies Entry;
