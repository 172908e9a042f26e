import { useMaskito } from '@maskito/react';
import {
  type ComponentProps,
  type Ref,
  useCallback,
  useImperativeHandle,
  useMemo,
  useRef,
} from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import type { TimeMask } from './timeMasks';
import { field } from './timerRow.css';

export type TimerInputHandle = {
  inputRef: HTMLInputElement | null;
  inputMask: TimeMask | undefined;
  /** Whether the field holds a whole time. */
  isValid: () => boolean;
};

interface TimerInputProps
  extends Omit<ComponentProps<'input'>, 'ref' | 'value' | 'onChange' | 'size'> {
  ref?: Ref<TimerInputHandle>;
  value?: string;
  onChange: (text: string) => void;
  mask?: TimeMask;
  /** The most characters, and the width in characters. */
  size: number;
}

export const TimerInput = ({
  ref,
  value = '',
  onChange,
  mask,
  size,
  disabled,
  className,
  ...rest
}: TimerInputProps) => {
  const element = useRef<HTMLInputElement>(null);
  // Made anew with each editing, so that undo doesn't go back to times of an earlier one.
  const options = useMemo(() => (disabled ? null : mask?.createOptions()), [disabled, mask]);
  const maskRef = useMaskito({ options });
  const setElement = useCallback(
    (input: HTMLInputElement | null) => {
      element.current = input;
      maskRef(input);
    },
    [maskRef],
  );

  /** Since it got the focus. */
  const isClicked = useRef(false);

  useImperativeHandle(
    ref,
    () => ({
      get inputRef() {
        return element.current;
      },
      inputMask: mask,
      isValid: () => Boolean(mask?.complete.test(element.current?.value ?? '')),
    }),
    [mask],
  );

  return (
    <input
      autoComplete="off"
      spellCheck={false}
      {...rest}
      ref={setElement}
      className={joinClasses(field, className)}
      type="text"
      value={value}
      size={size}
      // Masks keep to their length; the browser would refuse keys that write over a full field.
      maxLength={mask ? undefined : size}
      disabled={disabled}
      onChange={(event) => onChange(event.target.value)}
      onFocus={() => {
        isClicked.current = false;
      }}
      onMouseDown={({ currentTarget: input, button, shiftKey }) => {
        // In selected text a drag would move it, and a double click find no word.
        if (button === 0 && !shiftKey) input.setSelectionRange(0, 0);
      }}
      onClick={({ currentTarget: input }) => {
        const isAtCaret = input.selectionStart === input.selectionEnd;
        // The first click is for another time, the next for a part of this one.
        if (!isClicked.current && isAtCaret && mask?.complete.test(input.value)) input.select();
        isClicked.current = true;
      }}
    />
  );
};
