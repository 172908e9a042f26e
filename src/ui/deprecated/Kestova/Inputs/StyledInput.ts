import styled from 'styled-components';
import { Settings } from '../Animation';
import { ZEP } from '../Colors';
import { Label14 } from '../Typography';

const { Buttons, Emphasis, Surface } = ZEP.Lt;
const CURVE = `${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`;

/** Its rules need the class "kv-input", which lets them win over the page's own for inputs. */
export const StyledInput = styled.input<{ $alignment: string }>`
  &.kv-input {
    ${Label14.SB600}
    display: inline-flex;
    box-sizing: content-box;
    border: 1px solid transparent;
    border-radius: 5px;
    padding: 10px 16px;
    outline: none;
    appearance: none;
    background: ${Buttons.Secondary.Default.Bg};
    color: ${Buttons.Secondary.Default.Label};
    text-align: ${({ $alignment }) => $alignment};
    transition:
      background-color ${CURVE},
      color ${CURVE},
      border-color ${CURVE};

    &::placeholder {
      color: ${Emphasis.Low};
      opacity: 1;
    }
    &:hover {
      background: ${Buttons.Secondary.Hover.Bg};
    }
    &:focus {
      border-color: ${Emphasis.Primary};
      background: ${Surface.Surf1};
      box-shadow: none;
    }
    &:disabled {
      background: ${Buttons.Primary.Disabled.Bg};
      color: ${Emphasis.Low};
      cursor: not-allowed;
    }
  }
`;
