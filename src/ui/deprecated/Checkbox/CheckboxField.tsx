import type { ReactNode } from 'react';
import { InputWrapper } from '../Input/styles';
import { FieldLabel } from '../Label';
import { SecondaryText } from '../Text';
import { Checkbox, type CheckboxProps } from './Checkbox';

type CheckboxFieldProps = Omit<CheckboxProps, 'label'> & {
  /** Stands above the checkbox. */
  label?: ReactNode;
  /** Stands beside the checkbox. */
  option?: ReactNode;
  secondaryText?: ReactNode;
};

export const CheckboxField = ({
  label,
  option,
  secondaryText,
  style,
  ...checkboxProps
}: CheckboxFieldProps) => (
  <div style={{ marginBottom: 0, ...style }}>
    <FieldLabel as="div">{label}</FieldLabel>
    <InputWrapper noBorder noPointerEvents style={{ cursor: 'default' }}>
      <Checkbox {...checkboxProps} label={option} />
    </InputWrapper>
    {secondaryText && <SecondaryText>{secondaryText}</SecondaryText>}
  </div>
);
