import styled, { css } from 'styled-components';
import { boxStyle, ringStyle, shownRingStyle } from '../../../Input/fieldLayers';
import { Settings } from '../../Animation';
import { Core, ZEP } from '../../Colors';
import { TextM } from '../../Typography';

const { Buttons, Danger, Emphasis } = ZEP.Lt;
const { Duration, Easing } = Settings;

export const StyledInputContainer = styled.div`
  position: relative;
  width: 100%;
`;

export const StyledInput = styled.div`
  position: relative;
  z-index: 1;
  padding-right: 6px;

  [contenteditable] {
    user-select: text;
  }
`;

/** Wider than the frame's content, so that its grip and its scroll bar stand near the edge. */
export const ReziseHandleWrapper = styled.div`
  position: relative;
  z-index: 1;
  width: calc(100% + 6px);
  min-height: 64px;
  margin-bottom: -4px;
  padding-bottom: 4px;
  overflow: auto;
  resize: vertical;

  [data-slate-placeholder] {
    color: ${Core.Text.Subdued};
    opacity: 0.8 !important;
  }
  .rich-text-surface {
    outline: none;
  }
  p {
    margin: 0;
  }
`;

type FrameProps = {
  readOnly?: boolean;
  withValue?: boolean;
  hasError?: boolean;
  background?: string;
  textColor?: string;
};

const OWN_PROPS = new Set<string>([
  'readOnly',
  'withValue',
  'hasError',
  'background',
  'textColor',
] satisfies (keyof FrameProps)[]);

const hasBox = ({ readOnly, background, withValue }: FrameProps) =>
  !readOnly || Boolean(background && withValue);

export const StyledTextAreaWrapper = styled.div.withConfig({
  shouldForwardProp: (name) => !OWN_PROPS.has(name),
})<FrameProps>`
  ${TextM.R400}
  position: relative;
  z-index: 0;
  box-sizing: border-box;
  min-height: 40px;
  padding: ${({ readOnly }) => (readOnly ? 0 : '8px 10px 8px 16px')};
  transition: color ${Duration.Normal} ${Easing.InOutCurve};
  cursor: ${({ readOnly }) => (readOnly ? 'default' : 'text')};
  ${({ textColor }) => textColor && `color: ${textColor} !important;`}

  &::before {
    ${boxStyle}
    z-index: 1;
    ${({ background }) => background && `background: ${background};`}
    ${(props) => !hasBox(props) && 'content: none;'}
  }
  &::after {
    ${ringStyle}
    z-index: 0;
  }
  ${({ readOnly }) =>
    !readOnly &&
    css`
      &:hover::before {
        border-color: ${Emphasis.Primary};
      }
    `}
  ${({ hasError }) =>
    hasError &&
    css`
      &&::before {
        border-color: ${Danger.Default};
      }
    `}

  &.focused::before {
    border-color: ${Emphasis.Primary};
  }
  &.focused::after {
    ${shownRingStyle}
  }
  ${ReziseHandleWrapper} {
    ${({ readOnly }) => readOnly && 'width: 100%;'}
    ${(props) => !hasBox(props) && 'resize: none;'}
  }
`;

export const StyledLink = styled.a`
  position: relative;
  margin: 0;
  padding: 0;
  line-height: 1.4;
  vertical-align: baseline;
  transition: color ${Duration.Normal} ${Easing.InOutCurve};

  &[href] {
    color: ${Emphasis.Primary};
    cursor: pointer;
  }
  &[href]:hover {
    color: ${Buttons.Primary.Hover.Bg};
    text-decoration: underline;
  }
`;

const pill = (opacity: number) => {
  const color = `rgba(225, 240, 255, ${opacity})`;
  return `
    background-color: ${color};
    filter: drop-shadow(-3px 0 0 ${color}) drop-shadow(3px 0 0 ${color});
  `;
};

export const StyledMention = styled.span<{ $isLit: boolean }>`
  display: inline;
  margin: 0 1px;
  border-radius: 4px;
  padding: 1px 0 2px;
  box-decoration-break: clone;
  color: ${Emphasis.Medium};
  font-weight: 500;
  line-height: 1.4;
  transition: ${Duration.Slow} ${Easing.InOutCurve};
  transition-property: background-color, filter;
  ${({ $isLit }) => pill($isLit ? 1 : 0)}

  /* Holds the caret's place, of which nothing is to be seen. */
  [data-slate-spacer] {
    overflow: hidden;
  }
`;
