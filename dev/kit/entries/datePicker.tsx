/*
 * Shows the date and time pickers in named states, each as a controlled field whose wrapper keeps
 * the value and hands it back. DateField also writes every reported date to an output beside the
 * picker, which makes the calls of onChange visible on the page. TimeField takes its clock from a
 * Redux store, so each one is wrapped in a Provider with one of two fixed stores.
 */
import { type ComponentProps, useState } from 'react';
import { Provider } from 'react-redux';
import { createReduxStore } from '@/common/store/createReduxStore';
import { DatePicker, TimePicker } from '@/ui/deprecated/DatePicker';
import type { Entry } from '../Entry';

type DateProps = Partial<ComponentProps<typeof DatePicker>>;

/**
 * Months count from zero, so 2 is March.
 */
const MARCH_7 = new Date(2025, 2, 7);

/**
 * Day comes first: 7 March 2025 gives 07/03/2025. A cleared date gives none, which keeps it apart
 * from the empty text that stands before any call.
 */
const writeDay = (date: Date | null) => date?.toLocaleDateString('en-GB') ?? 'none';

/**
 * The default start applies only to undefined, so a null value stays null and shows an empty
 * field. The other props are spread before value and onChange, so they can't replace the wrapper's
 * own.
 */
const DateField = ({ value: initialValue = MARCH_7, ...props }: DateProps) => {
  const [value, setValue] = useState(initialValue);
  const [told, setTold] = useState('');
  return (
    <div>
      <DatePicker
        {...props}
        value={value}
        onChange={(date) => {
          setValue(date);
          setTold(writeDay(date));
        }}
      />
      <output style={{ display: 'block', height: 24 }}>{told}</output>
    </div>
  );
};

const EndField = () => {
  const [isFixed, setIsFixed] = useState(true);
  return (
    <DateField
      label="End"
      allowClear
      fixedEndDateToggleValue={isFixed}
      onFixedEndDateToggleValueChange={setIsFixed}
    />
  );
};

/**
 * The preferences come from a function that ignores its arguments, so they stay the same whatever
 * is dispatched.
 */
const makeStore = (time_format_24h: number) =>
  createReduxStore({ companyPrefs: () => ({ time_format_24h }) }) as never;
/**
 * Built once for the module, so that a new render of a field doesn't hand its Provider a different
 * store.
 */
const STORES = { '12': makeStore(0), '24': makeStore(1) };

const TimeField = ({
  clock,
  time,
  label,
}: {
  clock: '12' | '24';
  time: string;
  label?: string;
}) => {
  const [value, setValue] = useState(time);
  return (
    <Provider store={STORES[clock]}>
      <TimePicker label={label} value={value} onChange={setValue} />
    </Provider>
  );
};

export default {
  title: 'Date and time fields',
  group: 'Shared widgets',
  isAlwaysLight: true,
  states: {
    'a date; with a label and an icon; that can be cleared; disabled': [
      <DateField key="plain" />,
      <DateField key="icon" label="Start" hasIcon />,
      <EndField key="clear" />,
      <DateField key="disabled" label="Start" hasIcon disabled />,
    ],
    'no date; a small one; from the 3rd on, locked until the 5th': [
      <DateField key="none" value={null} hasIcon placeholder="Pick a date" initialYear={2025} />,
      <DateField key="small" inputWidth={100} height={28} inputTextStyle="font-size: 14px;" />,
      <DateField
        key="limits"
        label="Locked"
        minimumDate={new Date(2025, 2, 3)}
        lockPeriod={{ latest: '2025-03-05', next: '2025-03-12' }}
      />,
    ],
    'a time on either clock': [
      <TimeField key="12" clock="12" time="14:00" label="From" />,
      <TimeField key="24" clock="24" time="14:00:00" label="From" />,
      <TimeField key="latest" clock="12" time="23:59" />,
      <TimeField key="none" clock="24" time="" />,
    ],
  },
} satisfies Entry;
