import styled from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { TCore, ZEP } from '../Kestova/Colors';
import { Label14 } from '../Kestova/Typography';
import { Label } from '../Label';

const { Low, Primary, White } = ZEP.Lt.Emphasis;
const { Duration, Easing } = Settings;

type BoxProps = {
  $isChecked: boolean;
  $isSemiChecked: boolean;
  $isDisabled: boolean;
  $labelSide?: 'left' | 'right';
};

/** The box: its outline, over it the fill, over both the tick and the dash. */
export const CheckboxContainer = styled.span<BoxProps>`
  position: relative;
  display: flex;
  flex: none;
  align-items: center;
  justify-content: center;
  width: 20px;
  height: 20px;
  margin-left: ${({ $labelSide }) => $labelSide === 'left' && '8px'};
  margin-right: ${({ $labelSide }) => $labelSide === 'right' && '8px'};

  &::before,
  &::after {
    content: '';
    position: absolute;
    inset: 1px;
    box-sizing: border-box;
    border-radius: 3px;
    transition: ${Duration.Short} ${Easing.InOutCurve};
    transition-property: border-color, opacity;
  }
  &::before {
    border: 2px solid ${Low};
  }
  &::after {
    background: ${({ $isDisabled }) => ($isDisabled ? Low : Primary)};
    opacity: ${({ $isChecked, $isSemiChecked }) => ($isChecked || $isSemiChecked ? 1 : 0)};
  }

  svg {
    position: relative;
    z-index: 1;
    overflow: visible;
  }
  path {
    stroke: white;
    stroke-width: 1.667;
    stroke-linecap: round;
    stroke-linejoin: round;
    transform: scale(0);
    transform-box: fill-box;
    transform-origin: center;
    transition: transform ${Duration.Short} ${Easing.InOutBounce};
  }
  path:nth-child(${({ $isChecked }) => ($isChecked ? 1 : 2)}) {
    transform: ${({ $isChecked, $isSemiChecked }) => ($isChecked || $isSemiChecked) && 'none'};
  }
`;

type LabelProps = { $isReversed: boolean; $isReadOnly: boolean };

/** The label element around all, so that a press anywhere on it presses the input. */
export const CheckboxLabel = styled(Label).attrs({ as: 'label' })<LabelProps>`
  ${Label14.R400}
  position: relative;
  display: flex;
  flex-direction: ${({ $isReversed }) => ($isReversed ? 'row-reverse' : 'row')};
  align-items: center;
  justify-content: flex-start;
  width: fit-content;
  padding-top: 0;
  color: ${TCore.Emp.High12};
  cursor: ${({ $isReadOnly }) => ($isReadOnly ? 'default' : 'pointer')};

  input {
    width: 0;
    margin: 0;
    opacity: 0;
  }
  ${({ $isReadOnly }) => !$isReadOnly && `&:hover ${CheckboxContainer}::before { border-color: ${Primary}; }`}
  &:has(:focus-visible) ${CheckboxContainer}::before {
    outline: 2px solid ${Primary};
    outline-offset: 2px;
    box-shadow: 0 0 0 2px ${White};
  }
`;
