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

export const ColorPickerInput = ({
  id,
  value = '',
  onChange,
  onKeyDown,
}: ColorPickerInputProps) => {
  const [text, setText] = useState(value);

  const handleChange = (event: ChangeEvent<HTMLInputElement>) => {
    const typed = event.target.value;
    const color = typed.replace(/^#/, '');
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
