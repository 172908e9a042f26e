/*
 * Styles a small square whose class picks its background from the theme colours. A missing, null
 * or zero size falls back to 14 pixels. The combined class skews a purple layer over teal, which
 * splits the square along its diagonal.
 */
import styled from 'styled-components';
import { colors } from '../Theme/colors';

interface SquareProps {
  /** In pixels. */
  size?: number | null;
}

/** A colour swatch; its class names the colour. */
const Square = styled.div.withConfig({
  // Size is a real HTML attribute too, so it is held back from the div.
  shouldForwardProp: (name) => name !== 'size',
})<SquareProps>`
  display: inline-block;
  position: relative;
  width: ${({ size }) => size || 14}px;
  height: ${({ size }) => size || 14}px;
  border-radius: 3px;

  &.teal {
    background-color: ${colors.teal};
  }
  &.purple {
    background-color: ${colors.purple};
  }
  &.mid-teal {
    background-color: ${colors.midTeal};
  }
  &.light-purple {
    background-color: ${colors.lightPurple};
  }
  &.combined {
    overflow: hidden;
    background-color: ${colors.teal};

    &::after {
      position: absolute;
      inset: 0;
      background-color: ${colors.purple};
      transform: skewY(-45deg);
      transform-origin: 0 0;
      content: '';
    }
  }
  &.diagonal {
    background: ${colors.timeoff};
  }
`;

export default Square;
