import styled, { css } from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import { Label13, TextXL } from '../Kestova/Typography';
import { FieldLabel } from '../Label';

const { Emphasis, Stroke } = ZEP.Lt;

type InputTimeLook = {
  $size: 'medium' | 'small';
  $appearance: 'primary' | 'minimal-input';
};

const SIZES = {
  medium: `${TextXL.M500} height: 40px;`,
  small: Label13.R400,
};

const APPEARANCES = {
  primary: css`
    border-bottom: 1px solid ${Stroke.Stroke2};

    &:hover:not(:disabled) {
      border-bottom-color: ${Stroke.Stroke3};
    }
    &:focus:not(:disabled) {
      border-bottom-color: ${Emphasis.Primary};
    }
  `,
  'minimal-input': css`
    border-radius: 4px;
    padding: 4px 5px;
    background: white;
    color: ${Emphasis.High};

    &:focus {
      box-shadow: 0 0 0 1px ${Emphasis.Primary};
    }
  `,
};

const look = css<InputTimeLook>`
  ${({ $size }) => SIZES[$size]}
  ${({ $appearance }) => APPEARANCES[$appearance]}
  font-variant-numeric: tabular-nums;
`;

export const StyledInputTime = styled.div<{ $fitToContent: boolean }>`
  position: relative;
  display: inline-flex;
  flex-direction: column;
  align-items: flex-start;
  width: ${({ $fitToContent }) => !$fitToContent && '100%'};
  color: ${Emphasis.High};

  &,
  * {
    box-sizing: border-box;
  }
`;

export const StyledInput = styled.input<InputTimeLook & { $isGrey: boolean }>`
  position: absolute;
  bottom: 0;
  left: 0;
  width: 100%;
  margin: 0;
  border: none;
  padding: 0;
  outline: none;
  background: none;
  box-shadow: none;
  color: inherit;
  font: inherit;
  ${look}
  ${({ $isGrey }) => $isGrey && `color: ${Emphasis.Disabled};`}
`;

/** Unseen, it gives the field the size of its longest text. */
export const StyledSpan = styled.span<InputTimeLook>`
  display: inline-flex;
  align-items: center;
  padding-right: 1px;
  visibility: hidden;
  pointer-events: none;
  ${look}
`;

export const StyledFieldLabel = styled(FieldLabel)<{ $isGrey: boolean }>`
  margin-bottom: 0;
  color: ${({ $isGrey }) => $isGrey && Emphasis.Disabled};
`;
