import styled from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import { FieldLabel } from '../Label';

export { InputWrapper } from './InputWrapper';

const { Disabled, Low } = ZEP.Lt.Emphasis;

type FieldWrapperProps = {
  /** In pixels. */
  maxWidth?: number;
  disabled?: boolean;
  $underline?: boolean;
};

/** Holds a whole field: its caption, its box and the lines below. */
export const FieldWrapper = styled.div.withConfig({
  shouldForwardProp: (name) => name !== 'maxWidth' && name !== 'disabled',
})<FieldWrapperProps>`
  position: relative;
  flex-grow: 1;
  max-width: ${({ maxWidth }) => maxWidth !== undefined && `${maxWidth}px`};
  margin-bottom: 0;

  ${FieldLabel} {
    color: ${({ $underline, disabled }) => $underline && disabled && Disabled};
  }
`;

export const InputSuffix = styled.div`
  display: flex;
  align-items: center;
  color: ${Low};
`;

export const InputPrefix = styled(InputSuffix).withConfig({
  shouldForwardProp: (name) => name !== 'isIcon',
})<{ isIcon?: boolean }>`
  margin-right: ${({ isIcon }) => (isIcon ? 10 : 5)}px;
`;

/** Not on the Tab key's way, which leads into the input itself. */
export const InputEditIcon = styled.button.attrs({ type: 'button', tabIndex: -1 })`
  display: flex;
  flex: none;
  align-items: center;
  padding: 0;
  opacity: 0.7;
  cursor: pointer;
`;
