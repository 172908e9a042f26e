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
  // One state: with several, a text that was written again unchanged would outlast a new value.
  const [shown, setShown] = useState({
    value,
    is24HourFormat,
    text: format(value),
    isTyped: false,
  });
  const { text } = shown;
  const write = (next: string, isTyped: boolean) =>
    setShown({ value, is24HourFormat, text: next, isTyped });
  if (shown.value !== value || shown.is24HourFormat !== is24HourFormat) {
    // A new time from elsewhere mustn't cut in on what somebody is typing.
    const isKept = shown.isTyped && shown.is24HourFormat === is24HourFormat;
    write(isKept ? text : format(value), isKept);
  }
  /** "11:" of "115pm": where the hours end shows later. */
  const [hasGivenColon, setHasGivenColon] = useState(false);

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
    write(isGiven ? `${next}:` : next, true);
    if (isGiven || !next.includes(':')) setHasGivenColon(isGiven);
  };

  const commit = () => {
    // Who only passes through a field that its owner has emptied brings no older time back.
    const committed = time ?? (shown.isTyped ? firstValue : value);
    onChange(committed);
    write(format(committed), false);
  };

  const handleKeyDown = ({ key, nativeEvent }: KeyboardEvent) => {
    if (nativeEvent.isComposing) return;
    if (key === 'Enter') commit();
    if (key === ':' && HOURS_ALONE.test(text)) setHasGivenColon(false);
    const minutes = MINUTES_BY_KEY[key];
    if (!minutes || !time) return;
    const next = toDbTime(addMinutes(time, minutes), 1) ?? time;
    onChange(next, true);
    // The new value replaces it; none will come for the same time.
    write(next === value ? format(value) : text, false);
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
