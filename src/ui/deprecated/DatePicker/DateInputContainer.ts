import styled from 'styled-components';
import { inputStyles } from './inputStyles';

type DateInputLook = {
  /** In pixels, as is the height. */
  $inputWidth?: number;
  $height?: number;
  /** Such as a type of the scale. */
  $inputTextStyle?: string;
};

/** The icons are placed against it. */
export const DateInputContainer = styled.div<DateInputLook>`
  position: relative;
  display: inline-block;
  max-width: 100%;

  ${inputStyles}

  input {
    width: ${({ $inputWidth = 130 }) => $inputWidth}px;
    height: ${({ $height }) => $height && `${$height}px`};
    /* Leaves room for an icon after the longest date. */
    letter-spacing: -0.5px;
    cursor: pointer;
    ${({ $inputTextStyle }) => $inputTextStyle}

    &:disabled {
      cursor: default;
    }
  }
`;
