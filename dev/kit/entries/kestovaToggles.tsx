/*
 * Shows switches and text toggles in their variants. Every text toggle is drawn through Example,
 * which holds the choice in state of its own, so operating one leaves the value of the others
 * alone.
 */
import { useState } from 'react';
import { PillToggle, TextToggle } from '@/ui/deprecated/Kestova/Toggles';
import type { Entry } from '../Entry';

const options = [
  { label: 'Day', value: 1 },
  { label: 'Week', value: 2 },
  { label: 'Month', value: 3, subLabel: '(4)' },
];

/**
 * Leaves out what Example supplies itself, so a state can't pass it by mistake.
 */
type Props = Omit<Parameters<typeof TextToggle>[0], 'options' | 'value' | 'onChange'>;

/**
 * Starts on Week, which the checks expect to find chosen. Each use gets a different name, because
 * radio inputs that share a name in one document form a single group.
 */
const Example = (props: Props) => {
  const [value, setValue] = useState<unknown>(2);
  return (
    <TextToggle
      {...props}
      options={options}
      value={value}
      onChange={(option) => setValue(option.value)}
    />
  );
};

export default {
  title: 'Toggles',
  group: 'Design system',
  isAlwaysLight: true,
  overflowsBecause: 'the highlight shows one of its copies of all the words',
  states: {
    'switch, off and on': [<PillToggle key="off" />, <PillToggle key="on" checked />],
    default: <Example name="default" />,
    tiny: <Example name="tiny" variant="tiny" />,
    nav: <Example name="nav" variant="nav" />,
    tabSwitch: <Example name="tabs" variant="tabSwitch" />,
    off: [
      <Example key="default" name="off" disabled />,
      <Example key="nav" name="navOff" variant="nav" disabled />,
    ],
    'a click goes on to the next': <Example name="next" toggle />,
  },
} satisfies Entry;
