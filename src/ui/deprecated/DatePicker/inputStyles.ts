import { css } from 'styled-components';
import { ZEP } from '../Kestova/Colors';
import { TextXL } from '../Kestova/Typography';

const { Emphasis, Stroke } = ZEP.Lt;

/** For the box of a field whose input has nothing but a line below it. */
export const inputStyles = css`
  input {
    ${TextXL.M500}
    box-sizing: border-box;
    width: 130px;
    max-width: 100%;
    margin: 0;
    border: 0;
    border-bottom: 1px solid ${Stroke.Stroke2};
    border-radius: 0;
    outline: none;
    box-shadow: none;
    padding: 0;
    background: none;
    color: ${Emphasis.High};

    &::placeholder {
      color: ${Emphasis.Low};
      opacity: 1;
    }
    &:hover {
      border-bottom-color: ${Stroke.Stroke3};
    }
    &:focus {
      border-bottom-color: ${Emphasis.Primary};
    }
    &:disabled {
      border-bottom-color: ${Stroke.Stroke2};
      color: ${Emphasis.Disabled};
    }
  }
`;
