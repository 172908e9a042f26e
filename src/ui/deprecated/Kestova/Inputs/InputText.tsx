/*
 * Draws a styled text field that reports its new text instead of the event.
 */
import type { InputHTMLAttributes, Ref } from 'react';
import { noop } from '@/libs/utils/noop';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { StyledInput } from './StyledInput';

export interface InputTextProps
  extends Omit<InputHTMLAttributes<HTMLInputElement>, 'defaultValue' | 'onChange'> {
  ref?: Ref<HTMLInputElement>;
  defaultValue?: string;
  alignment?: 'left' | 'center' | 'right';
  onChange?: (text: string) => void;
}

/**
 * With `value` the owner holds the text; without it the field keeps its own, starting from
 * `defaultValue`. Just one of the two is handed on, because React warns about a field that has
 * both.
 */
export const InputText = ({
  type = 'text',
  value,
  defaultValue = '',
  className,
  alignment = 'left',
  onChange = noop,
  ...rest
}: InputTextProps) => (
  <StyledInput
    {...rest}
    {...(value === undefined ? { defaultValue } : { value })}
    type={type}
    className={joinClasses(className, 'kv-input')}
    $alignment={alignment}
    onChange={(event) => onChange(event.target.value)}
  />
);
