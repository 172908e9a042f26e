import type { Ref } from 'react';
import { FieldWrapper, InputWrapper } from '../Input/styles';
import { PopoverContent, RowLabel } from './styles';
import { VirtualSelect } from './VirtualSelect';
import type { VirtualSelectProps } from './VirtualSelectProps';

type Props = Omit<VirtualSelectProps, 'forwardedRef'> & {
  /** The field's outermost element. */
  ref?: Ref<HTMLDivElement>;
};

/** `_styles` is for other style sheets to select. */
export const VirtualSelectWithRef = Object.assign(
  ({ ref, ...props }: Props) => <VirtualSelect {...props} forwardedRef={ref} />,
  { _styles: { FieldWrapper, PopoverContent, RowLabel, InputWrapper } },
);
