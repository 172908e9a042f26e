import { type FocusEvent, useRef, useState } from 'react';
import { useCombinedRefs } from '@/libs/hooks/useCombinedRefs';
import { noop } from '@/libs/utils/noop';
import { InputText, type InputTextProps } from './InputText';
import { usePatternFilter } from './usePatternFilter';

/** What a number field may hold, also while its number is being typed. */
export const InputNumberPatterns = {
  Integer: (text: string) => /^-?\d*$/.test(text),
  IntegerPositive: (text: string) => /^\d*$/.test(text),
  Decimal: (text: string) => /^-?\d*([.,]\d{0,2})?$/.test(text),
};

/** The nearest bound when the text's whole number lies outside; else the text itself. */
const clamp = ({ value, min, max }: HTMLInputElement) => {
  const number = Number.parseInt(value, 10);
  if (min && (!value || number < Number.parseInt(min, 10))) return min;
  if (max && number > Number.parseInt(max, 10)) return max;
  return value;
};

interface InputNumberProps extends InputTextProps {
  /** Which texts the field may hold; null for all. */
  withPattern?: ((text: string) => boolean) | null;
}

/**
 * `min` and `max` count when the field is left, unless `value` or `onBlur` is given; `onChange`
 * isn't told.
 */
const NumberField = ({
  ref,
  value,
  defaultValue = '',
  withPattern = InputNumberPatterns.Decimal,
  ...rest
}: InputNumberProps) => {
  const [text, setText] = useState(defaultValue);
  const input = useRef<HTMLInputElement>(null);
  const combinedRef = useCombinedRefs([ref, input]);
  // A drawing with the owner's old value would undo an edit before the owner hears of it; and a
  // bound that the owner never hears of can't stand in its value's place.
  const isOwned = value !== undefined;
  usePatternFilter(input, withPattern, isOwned ? noop : setText);

  const keepInBounds = ({ currentTarget }: FocusEvent<HTMLInputElement>) => {
    currentTarget.value = clamp(currentTarget);
    setText(currentTarget.value);
  };

  return (
    <InputText
      type="text"
      value={isOwned ? value : text}
      onBlur={isOwned ? undefined : keepInBounds}
      {...rest}
      ref={combinedRef}
    />
  );
};

export const InputNumber = Object.assign(NumberField, { Patterns: InputNumberPatterns });
