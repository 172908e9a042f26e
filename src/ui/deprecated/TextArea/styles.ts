import styled, { css } from 'styled-components';
import { boxStyle, ringStyle, shownRingStyle } from '../Input/fieldLayers';
import { Settings } from '../Kestova/Animation';
import { ZEP } from '../Kestova/Colors';
import { TextM } from '../Kestova/Typography';

const { Emphasis } = ZEP.Lt;
const { Duration, Easing } = Settings;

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

  &::before {
    ${boxStyle}
    z-index: 1;
    ${({ noBorder }) => noBorder && 'border-width: 0;'}
    ${({ isFocused }) => isFocused && `border-color: ${Emphasis.Primary};`}
  }
  &:hover::before {
    border-color: ${({ readOnly }) => !readOnly && Emphasis.Primary};
  }
  &::after {
    ${ringStyle}
    z-index: 0;
    ${({ isFocused }) => isFocused && shownRingStyle}
  }

  ${({ isLoading }) => isLoading && loadingStyle}
`;
