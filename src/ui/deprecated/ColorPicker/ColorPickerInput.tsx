import { type ChangeEvent, type KeyboardEventHandler, useState } from 'react';
import { normalizeColor } from '@/libs/colors/utils/normalizeColor';
import { InputField } from '../Input/InputField';

type ColorPickerInputProps = {
  id: string;
  value?: string;
  /** Told of colours alone, never of what is half typed. */
  onChange: (color: string) => void;
  onKeyDown?: KeyboardEventHandler<HTMLInputElement>;
};

const readColor = (text: string) => text.replace(/^#/, '');

export const ColorPickerInput = ({
  id,
  value = '',
  onChange,
  onKeyDown,
}: ColorPickerInputProps) => {
  const [text, setText] = useState(value);
  const [shownValue, setShownValue] = useState(value);
  // Chosen elsewhere, as in the platform's own chooser.
  if (shownValue !== value) {
    setShownValue(value);
    if (readColor(text) !== value) setText(value);
  }

  const handleChange = (event: ChangeEvent<HTMLInputElement>) => {
    const typed = event.target.value;
    const color = readColor(typed);
    if (color === normalizeColor(color)) onChange(color);
    setText(typed);
  };

  return (
    <InputField
      inputId={id}
      size="large"
      value={text}
      onChange={handleChange}
      onKeyDown={onKeyDown}
    />
  );
};
