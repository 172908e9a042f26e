import {
  type ChangeEvent,
  type CSSProperties,
  type KeyboardEvent,
  type Ref,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { toLongFriendlyTime } from '@/common/lib/time/friendlyTime';
import { getUse24HourFormat } from '@/common/lib/time/timeFormatPreference';
import { getCompanyPrefs } from '@/common/selectors/companyPrefs';
import { useAppSelectorStrict } from '@/common/store';
import { addMinutes, toDbTime } from '@/libs/hours/clockTime';
import { t } from '@/libs/i18n/t';
import { toReadableTime } from '../InputTime/helpers/toReadableTime';
import { FieldLabel } from '../Label';
import { TimeInputContainer } from './TimeInputContainer';

type TimePickerProps = {
  ref?: Ref<{ /** Selects the text too. */ focusInput: () => void }>;
  label?: string;
  style?: CSSProperties;
  /** A time of day as "HH:mm", also with seconds. */
  value?: string;
  /** `isStep` tells that an arrow key moved the time. */
  onChange: (time: string, isStep?: true) => void;
};

const TYPED_24_HOUR = /^\d{0,2}:?\d{0,2}$/;
const TYPED_12_HOUR = /^\d{0,2}:?\d{0,2}[ap]?m?$/i;
const TWO_DIGITS = /^\d\d$/;
const HOURS_ALONE = /^\d\d:$/;

const MINUTES_BY_KEY: Partial<Record<string, number>> = { ArrowUp: 1, ArrowDown: -1 };

/** A time of day, typed on the user's own clock. */
export const TimePicker = ({ ref, label, style, value = '', onChange }: TimePickerProps) => {
  const companyPrefs = useAppSelectorStrict(getCompanyPrefs);
  const is24HourFormat = getUse24HourFormat(companyPrefs);
  const format = (time: string) => toLongFriendlyTime(time, companyPrefs);

  const [firstValue] = useState(value);
  const [text, setText] = useState(() => format(value));
  /** "11:" of "115pm": where the hours end shows later. */
  const [hasGivenColon, setHasGivenColon] = useState(false);
  const [shown, setShown] = useState({ value, companyPrefs });
  if (shown.value !== value || shown.companyPrefs !== companyPrefs) {
    setShown({ value, companyPrefs });
    setText(format(value));
  }

  const inputId = useId();
  const input = useRef<HTMLInputElement>(null);
  useImperativeHandle(ref, () => ({
    focusInput() {
      input.current?.focus();
      input.current?.select();
    },
  }));

  const hasMarker = is24HourFormat || /[ap]/.test(text);
  const halfOfDay = value < '12:00' ? 'am' : 'pm';
  const typed = hasMarker ? text : `${text}${halfOfDay}`;
  const time = toDbTime(
    hasGivenColon ? toReadableTime(typed.replace(':', ''), is24HourFormat ? '24' : '12') : typed,
    1,
  );

  const handleChange = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const next = target.value;
    if (!(is24HourFormat ? TYPED_24_HOUR : TYPED_12_HOUR).test(next)) return;
    const isGiven = next.length > text.length && TWO_DIGITS.test(next);
    setText(isGiven ? `${next}:` : next);
    if (isGiven || !next.includes(':')) setHasGivenColon(isGiven);
  };

  const commit = () => {
    const committed = time ?? firstValue;
    onChange(committed);
    setText(format(committed));
  };

  const handleKeyDown = ({ key }: KeyboardEvent) => {
    if (key === 'Enter') commit();
    if (key === ':' && HOURS_ALONE.test(text)) setHasGivenColon(false);
    const minutes = MINUTES_BY_KEY[key];
    if (!minutes || !time) return;
    const next = toDbTime(addMinutes(time, minutes), 1) ?? time;
    onChange(next, true);
    // No new value will come to replace what was typed.
    if (next === value) setText(format(value));
  };

  return (
    <TimeInputContainer style={style} $is24HourFormat={is24HourFormat}>
      {label && <FieldLabel htmlFor={inputId}>{label}</FieldLabel>}
      <input
        ref={input}
        id={inputId}
        type="text"
        aria-label={label ? undefined : t('LhMjLm', 'Time')}
        autoComplete="off"
        value={text}
        onChange={handleChange}
        onKeyDown={handleKeyDown}
        onBlur={commit}
      />
    </TimeInputContainer>
  );
};

export default TimePicker;
