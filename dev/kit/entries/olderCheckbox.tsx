/*
 * Shows the deprecated checkbox in its looks and label positions, and once inside its ready-made
 * field. Most states run through an owner that keeps the checked value, while one counts the calls
 * it receives and displays them, for the checks to read.
 */
import { useState } from 'react';
import { Checkbox, CheckboxField } from '@/ui/deprecated/Checkbox';
import type { Entry } from '../Entry';

type Props = Parameters<typeof Checkbox>[0];

/**
 * The label can be replaced by the caller, but value and onChange come after the spread and stay
 * with this owner.
 */
const Checkable = (props: Props) => {
  const [isChecked, setChecked] = useState(props.value);
  return <Checkbox label="Weekends" {...props} value={isChecked} onChange={setChecked} />;
};

/**
 * The checked state follows from the number of changes: 1 is checked, 2 is unchecked again. One
 * press can call both handlers before the next render, so each builds on the latest counts;
 * working from the rendered ones could lose a count.
 */
const CountingCheckbox = () => {
  const [counts, setCounts] = useState({ clicks: 0, changes: 0 });
  const { clicks, changes } = counts;
  return (
    <Checkbox
      label={`${clicks} clicks, ${changes} changes`}
      value={changes % 2 === 1}
      onClick={() => setCounts((last) => ({ ...last, clicks: last.clicks + 1 }))}
      onChange={() => setCounts((last) => ({ ...last, changes: last.changes + 1 }))}
    />
  );
};

export default {
  title: 'Checkbox',
  group: 'Older kit',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    empty: <Checkable />,
    checked: <Checkable value />,
    semiChecked: <Checkable semiChecked />,
    off: [
      <Checkable key="empty" label="" disabled />,
      <Checkable key="checked" label="" disabled value />,
      <Checkable key="semi" label="" disabled semiChecked />,
    ],
    readOnly: <Checkable readOnly value />,
    leftLabel: <Checkable leftLabel value />,
    hideLabel: <Checkable hideLabel value />,
    title: <Checkable title="Saturday and Sunday" />,
    'tells its owner': <CountingCheckbox />,
    CheckboxField: (
      <CheckboxField label="Days" option="Weekends" secondaryText="Shown in the week strip" />
    ),
  },
} satisfies Entry;
