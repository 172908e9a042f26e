/*
 * Shows the date-range field in several forms, and its popover on its own, each with state that
 * feeds the chosen range back in. Field also writes the reported range to an output, where the
 * page can be read for what onChange received. It keeps the mode beside the range, because
 * onChange reports both and the picker takes both as props.
 */
import { type ComponentProps, useState } from 'react';
import { Button } from '@/ui/components/Button/Button';
import { DateRangePicker, rangeOpts } from '@/ui/deprecated/DateRangePicker';
import { DateRangePickerWrapper } from '@/ui/deprecated/DateRangePicker/DateRangePickerWrapper';
import type { Entry } from '../Entry';

type FieldProps = Partial<ComponentProps<typeof DateRangePicker>>;

/**
 * Both ends count, which makes ten days; the month index 2 is March.
 */
const RANGE = { start: new Date(2025, 2, 10), end: new Date(2025, 2, 19) };
const DAY = { start: RANGE.start, end: RANGE.start };

/**
 * The props are spread after rangeOpts but before the value, mode and handler, so a sample can
 * replace the options but not the state.
 */
const Field = ({ value: initialValue = RANGE, ...props }: FieldProps) => {
  const [value, setValue] = useState(initialValue);
  const [rangeMode, setRangeMode] = useState(props.rangeMode);
  const [told, setTold] = useState('');
  return (
    <div style={{ display: 'flex', alignItems: 'center', gap: 24 }}>
      <DateRangePicker
        rangeOpts={rangeOpts}
        {...props}
        value={value}
        rangeMode={rangeMode}
        onChange={(start, end, mode) => {
          setValue({ start, end });
          setRangeMode(mode);
          setTold([start, end].map((date) => date.toLocaleDateString('en-GB')).join(' to '));
        }}
      />
      <output>{told}</output>
    </div>
  );
};

/**
 * onSelect goes straight to the state setter, so it has to hand over one object with start and
 * end, unlike the separate arguments that Field receives.
 */
const Panel = () => {
  const [value, setValue] = useState(RANGE);
  return (
    <DateRangePickerWrapper
      rangeSelector={<b>Custom</b>}
      maximumDays={7}
      value={value}
      onSelect={setValue}
    />
  );
};

export default {
  title: 'Date-range field',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    range: <Field />,
    'one day': <Field value={DAY} />,
    'with a label, hidePrevNext': <Field label="Period" hidePrevNext />,
    component: (
      <Field maximumDays={7} component={<Button appearance="secondary-mirl">Period</Button>} />
    ),
    'in the popover, maximumDays': <Panel />,
  },
} satisfies Entry;
