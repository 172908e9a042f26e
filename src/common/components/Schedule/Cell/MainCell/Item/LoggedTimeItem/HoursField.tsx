import { type ChangeEvent, type FocusEvent, useState } from 'react';
import { formatDecimalHoursAsClockTime } from '@/libs/hours/decimalHours';
import { formatClockTimeAsHours } from '@/libs/hours/durations';
import { InputTime } from '@/ui/deprecated/InputTime';
import { input, inputTime } from './logForm.css';

type HoursFieldProps = {
  /** What the field starts with. */
  hours: number;
  disabled: boolean;
  onChange: (hours: number) => void;
};

const LABEL = 'Hours';

/** A press that moved a little sets the cursor after the focus; then all is selected still. */
const SELECT_DELAY_MS = 25;

const selectSoon = ({ currentTarget: input }: FocusEvent<HTMLInputElement>) => {
  const { value } = input;
  setTimeout(() => {
    // Selecting focuses, too: nobody who has gone on is brought back, nor typed over who has begun.
    if (document.activeElement === input && input.value === value) input.select();
  }, SELECT_DELAY_MS);
};

export const ClockField = ({ hours, disabled, onChange }: HoursFieldProps) => {
  const [text, setText] = useState(() => formatDecimalHoursAsClockTime(hours));

  const change = (next: string, isCompleted: boolean) => {
    setText(next);
    if (isCompleted) onChange(formatClockTimeAsHours(next));
  };

  return (
    <InputTime
      aria-label={LABEL}
      className={inputTime}
      timeType="duration"
      timeFormat="24"
      min="00:01"
      appearance="minimal-input"
      size="small"
      fitToContent
      disabled={disabled}
      value={text}
      onChange={change}
    />
  );
};

export const DecimalField = ({ hours, disabled, onChange }: HoursFieldProps) => {
  const [text, setText] = useState(() => String(hours));

  const change = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const { value, validity } = target;
    // A number that is only begun, such as ".", reads as empty; it must not be written over.
    setText(value || validity.badInput ? value : '0');
    onChange(Number(value));
  };

  return (
    <input
      aria-label={LABEL}
      className={input}
      data-with-time-format
      type="number"
      min={0.01}
      step={0.01}
      disabled={disabled}
      value={text}
      onChange={change}
      onFocus={selectSoon}
    />
  );
};
