/*
 * Renders a time field: an optional caption, a sample text hidden from screen readers, and the
 * input. `useInputTime` holds the text and handles typing, keys and blur, so the component itself
 * keeps no state. A second hook gets the input element and a check of the text about to be
 * inserted.
 */
import { type CSSProperties, type Ref, useRef } from 'react';
import { useCombinedRefs } from '@/libs/hooks/useCombinedRefs';
import { noop } from '@/libs/utils/noop';
import { isAMPMTime } from './helpers/isAMPMTime';
import { isValidInputTimeFormat } from './helpers/isValidInputTimeFormat';
import type { TimeFormat, TimeType } from './helpers/TimeType';
import { StyledFieldLabel, StyledInput, StyledInputTime, StyledSpan } from './styles';
import { type TellTime, useInputTime } from './useInputTime';
import { useInsertionFilter } from './useInsertionFilter';

type InputTimeProps = {
  ref?: Ref<HTMLInputElement>;
  /** The owner's text with `onChange`; without it, what the field starts with. */
  value?: string;
  onChange?: TellTime;
  /** Told before `onChange`, and also without it. */
  onUpdate?: TellTime;
  /**
   * Told on Enter, after `onUpdate` if Enter changed the text.
   */
  onSubmit?: TellTime;
  timeFormat?: TimeFormat;
  timeType?: TimeType;
  /**
   * Bounds are written as times, such as "00:01" or "5:00pm".
   */
  min?: string;
  max?: string;
  /** Steps go on at the other bound. */
  loop?: boolean;
  label?: string;
  /** Names a field without `label`. */
  'aria-label'?: string;
  size?: 'medium' | 'small';
  appearance?: 'primary' | 'minimal-input';
  /**
   * Greys the caption and the input but leaves the field usable, unlike `disabled`.
   */
  appearanceDisabled?: boolean;
  fitToContent?: boolean;
  disabled?: boolean;
  /**
   * Also disables the input, so it can't take the focus.
   */
  readOnly?: boolean;
  autoFocus?: boolean;
  className?: string;
  style?: CSSProperties;
};

/** A typed duration or time of day. */
export const InputTime = ({
  ref,
  value = '',
  onChange,
  onUpdate,
  onSubmit = noop,
  timeFormat = '12',
  timeType = 'duration',
  min,
  max,
  loop = true,
  label,
  'aria-label': ariaLabel = label,
  size = 'medium',
  appearance = 'primary',
  appearanceDisabled = false,
  fitToContent = false,
  disabled = false,
  readOnly = false,
  autoFocus,
  className,
  style,
}: InputTimeProps) => {
  // The arguments go by position, and `onUpdate`, `onChange` and `onSubmit` share one type, as do
  // `min` and `max`; the compiler won't notice if two of them are swapped.
  const { text, handleBlur, handleChange, handleKeyDown, handleKeyUp } = useInputTime(
    value,
    timeFormat,
    timeType,
    onUpdate,
    onChange,
    onSubmit,
    loop,
    min,
    max,
  );
  // Shared by the sample and the input so that both are styled for the same size and appearance.
  const look = { $size: size, $appearance: appearance };

  // The filter needs the element even when the owner passes no `ref`, hence an own one, combined
  // with the owner's.
  const inputRef = useRef<HTMLInputElement>(null);
  const combinedRef = useCombinedRefs([ref, inputRef]);
  // The check is made anew on each render, from the current format and type.
  useInsertionFilter(inputRef, (next) => isValidInputTimeFormat(next, timeFormat, timeType));

  // The caption is a span and isn't tied to the input, so the input gets its accessible name from
  // `aria-label`, which falls back to `label`. The sample is longer when the time carries am or
  // pm.
  return (
    <StyledInputTime className={className} style={style} $fitToContent={fitToContent}>
      {label && (
        <StyledFieldLabel as="span" $isGrey={appearanceDisabled}>
          {label}
        </StyledFieldLabel>
      )}
      <StyledSpan aria-hidden {...look}>
        {isAMPMTime(timeType, timeFormat) ? '00:00am' : '00:00'}
      </StyledSpan>
      <StyledInput
        {...look}
        $isGrey={appearanceDisabled}
        ref={combinedRef}
        type="text"
        aria-label={ariaLabel}
        value={text}
        disabled={disabled || readOnly}
        readOnly={readOnly}
        autoFocus={autoFocus}
        onBlur={handleBlur}
        onChange={handleChange}
        onKeyDown={handleKeyDown}
        onKeyUp={handleKeyUp}
      />
    </StyledInputTime>
  );
};
