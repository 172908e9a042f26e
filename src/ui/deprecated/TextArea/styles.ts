import styled, { css } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { Primary, ZEP } from '../Kestova/Colors';
import { TextM } from '../Kestova/Typography';

const { Emphasis, Stroke } = ZEP.Lt;
const { Duration, Easing } = Settings;
const RING = Primary.Zorl.Light[6];

/** Its selector is doubled to win over what an outer style sheet says of paragraphs. */
export const StyledParagraph = styled.p`
  && {
    position: relative;
    z-index: 1;
    box-sizing: border-box;
    width: 100%;
    margin: 0;
    border: 0;
    outline: none;
    padding: 8px 0;
    white-space: pre-wrap;
    overflow-wrap: anywhere;
    cursor: text;

    &[contenteditable]:not([contenteditable='false']) {
      user-select: text;
      /* Else the browser writes elements for lines and looks, and an empty line counts twice. */
      -webkit-user-modify: read-write-plaintext-only;
    }
    a {
      color: ${Emphasis.Primary};
      font-weight: 500;
      cursor: pointer;

      &:hover {
        color: ${Emphasis.Medium};
      }
    }
  }
`;

type BoxProps = {
  noBorder?: boolean;
  isFocused?: boolean;
  isLoading?: boolean;
  readOnly?: boolean;
};

const OWN_PROPS = new Set(['noBorder', 'isFocused', 'isLoading', 'readOnly']);

/** The spinner follows the last word. */
const loadingStyle = css`
  display: block;
  padding-top: 8px;
  padding-bottom: 8px;

  && ${StyledParagraph} {
    display: inline;
    padding: 0;
  }
`;

/** From below: the focus ring, the box, the text. */
export const StyledTextAreaWrapper = styled.div.withConfig({
  shouldForwardProp: (name) => !OWN_PROPS.has(name),
})<BoxProps>`
  ${TextM.R400}
  position: relative;
  z-index: 0;
  box-sizing: border-box;
  display: flex;
  flex-wrap: wrap;
  min-height: 40px;
  margin-top: 8px;
  padding: ${({ readOnly }) => (readOnly ? 0 : '0 10px 0 16px')};
  cursor: text;
  transition: color ${Duration.Normal} ${Easing.InOutCurve};

  &::before,
  &::after {
    content: '';
    position: absolute;
    box-sizing: border-box;
    pointer-events: none;
    transition: ${Duration.Normal} ${Easing.InOutCurve};
    transition-property: transform, opacity, border-color;
  }
  &::before {
    z-index: 1;
    inset: 0;
    border: ${({ noBorder }) => (noBorder ? 0 : 1)}px solid ${Stroke.Stroke2};
    border-radius: 5px;
    background: ${Emphasis.White};
  }
  &:hover::before {
    border-color: ${({ readOnly }) => !readOnly && Emphasis.Primary};
  }
  ${({ isFocused }) => isFocused && `&::before { border-color: ${Emphasis.Primary}; }`}
  &::after {
    z-index: 0;
    inset: -2px;
    border: 2px solid ${RING};
    border-radius: 6px;
    background: ${RING};
    opacity: ${({ isFocused }) => (isFocused ? 1 : 0)};
    transform: ${({ isFocused }) => (isFocused ? 'none' : 'scale(0.99, 0.9)')};
  }

  ${({ isLoading }) => isLoading && loadingStyle}
`;
