import styled, { css } from 'styled-components';
import { shownRingStyle } from '../Input/fieldLayers';
import { InputPrefix, InputWrapper } from '../Input/styles';
import { TCore, ZEP } from '../Kestova/Colors';
import { E150 } from '../Kestova/Elevations';
import { Default as scrollbar } from '../Kestova/Scrollbar';
import { Label13, TextM } from '../Kestova/Typography';

export { RowIconRight, RowLabel } from './rowStyles';

const { Disabled, Low, Medium, Primary, White } = ZEP.Lt.Emphasis;

/** Around the rows, within the list's height. */
export const LIST_PADDING_PX = 6;

type PopoverContentProps = { $width?: number; $maxHeight: number };

/** What pops up; its list is as high as its rows, up to `$maxHeight`. */
export const PopoverContent = styled.div<PopoverContentProps>`
  ${E150}
  z-index: 1000003;
  box-sizing: border-box;
  width: ${({ $width }) => ($width ? `${$width}px` : 'var(--radix-popover-trigger-width)')};
  border-radius: 6px;
  padding: ${LIST_PADDING_PX}px;
  background: ${White};
  /* Its edge where high contrast takes away the shadow. */
  outline: 1px solid transparent;

  [role='listbox'] {
    max-height: ${({ $maxHeight }) => $maxHeight - 2 * LIST_PADDING_PX}px;
    overflow: hidden auto;
    ${scrollbar}
  }
`;

export const RowWrapper = styled.div``;

export const RowHeader = styled.div`
  display: flex;
  align-items: center;
  box-sizing: border-box;
  min-height: 44px;
  padding: 10px 12px;
  color: ${Low};
`;

export const RowHeaderGroupName = styled.div`
  ${Label13.SB600}
  flex: 1;
  overflow: hidden;
  color: ${TCore.Emp.Medium11};
  text-overflow: ellipsis;
  white-space: nowrap;
`;

export const RowHeaderAll = styled.div`
  ${Label13.SB600}
  cursor: pointer;

  &:hover {
    text-decoration: underline;
  }
`;

export const RowIcon = styled.span`
  display: flex;
  max-height: 24px;
  margin-right: 10px;
`;

export const ClearSelectedOptions = styled.button`
  border: 0;
  outline: none;
  background: none;
  cursor: pointer;

  &:hover,
  &:focus {
    --svg-icon-color: ${Low};
  }
`;

/** For the mouse alone: the input has keys for what it does. */
export const EndIcon = styled.button.attrs({
  type: 'button',
  tabIndex: -1,
  'aria-hidden': true,
})`
  border: 0;
  background: none;
  cursor: inherit;
`;

type StyledInputWrapperProps = { $isColored: boolean; $minWidth?: number };

const coloredStyle = css`
  ${TextM.SB600}
  --input-border-color: ${Primary};

  ${InputPrefix},
  .icon {
    --svg-icon-color: ${Primary};
  }
  .input-container input,
  .input-container input::placeholder {
    color: ${Primary};
  }
`;

/** The focus stays when the list closes. */
const focusedStyle = css<{ hasError?: boolean }>`
  &:has(input:focus)::before {
    ${shownRingStyle}
  }
  &:has(input:focus)::after {
    ${({ hasError }) => !hasError && `border-color: ${Primary};`}
  }
`;

export const StyledInputWrapper = styled(InputWrapper)<StyledInputWrapperProps>`
  ${InputPrefix} {
    --svg-icon-color: ${({ $disabled }) => ($disabled ? Disabled : Medium)};
  }
  ${({ $isColored, $disabled }) => $isColored && !$disabled && coloredStyle}
  ${({ noBorder }) => !noBorder && focusedStyle}

  .input-container input {
    min-width: ${({ $minWidth }) => $minWidth && `${$minWidth}px`};
  }
  input:read-only {
    pointer-events: none;
  }
  input:focus {
    color: ${({ noBorder }) => noBorder && Primary};
  }
`;
