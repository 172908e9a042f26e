/*
 * Styles the box around an input purely from its props. The boxed look paints a focus ring in
 * `::before` and the box in `::after`, while the underlined look needs just a line in `::after`.
 * Both layers sit at z-index -1 inside the wrapper's own stacking context, so they stay behind the
 * content. Where selectors weigh the same, the later rule wins, so the order of the states decides
 * which colour shows.
 */
import styled, { css } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { ZEP } from '../Kestova/Colors';
import { DisplayXS, TextM, TextXL } from '../Kestova/Typography';
import { boxStyle, layerStyle, ringStyle, shownRingStyle } from './fieldLayers';
import { type InputWrapperProps, isOwnProp } from './InputWrapperProps';
import { inputContainerStyle } from './inputContainerStyle';

const { Danger, Emphasis, Stroke, Surface } = ZEP.Lt;
const { Duration, Easing } = Settings;

/**
 * Guards the hover colours. In the boxed look, `&:hover::after` outweighs the plain `&::after`, so
 * hovering also covers the error colour; a disabled box gets no hover rule and keeps its border.
 */
const reactsToPointer = ({ $disabled, noPointerEvents }: InputWrapperProps) =>
  !$disabled && !noPointerEvents;

/**
 * Focus comes in as a prop, not from `:focus`, so a read-only or borderless field can hold the
 * focus without showing it.
 */
const showsFocus = ({ isFocused, readOnly, noBorder }: InputWrapperProps) =>
  isFocused && !readOnly && !noBorder;

/**
 * The largest size wins when several are set, and without a size no minimum height is written.
 */
const sizeStyle = ({ $medium, $large, $xlarge, minHeight }: InputWrapperProps) => {
  if ($xlarge) {
    return css`
      ${DisplayXS.M500}
      min-height: 40px;
    `;
  }
  // `??` lets a `minHeight` of 0 stand: 60 gives 60px, 0 gives 0px and a missing one 44px.
  if ($large) return `min-height: ${minHeight ?? 44}px;`;
  return $medium && `min-height: ${minHeight ?? 40}px;`;
};

/** From below: the focus ring, the box, what it holds. */
const boxedStyle = css<InputWrapperProps>`
  &::before {
    ${ringStyle}
    ${(props) => showsFocus(props) && shownRingStyle}
  }
  &::after {
    ${boxStyle}
    border-color: var(--input-border-color, ${Stroke.Stroke2});
    ${({ noBorder }) => noBorder && 'border-width: 0;'}
    ${({ $disabled }) => $disabled && `background: ${Surface.Surf2};`}
    ${(props) => showsFocus(props) && `border-color: ${Emphasis.Primary};`}
    ${({ hasError }) => hasError && `border-color: ${Danger.Default};`}
    ${({ $disabled }) => $disabled && `border-color: ${Stroke.Stroke2};`}
    ${({ noBackground }) => noBackground && 'background: none;'}
  }
  &:hover::after {
    ${(props) => reactsToPointer(props) && `border-color: ${Emphasis.Primary};`}
  }
`;

/**
 * The doubled `&&` gives the focus rule the same weight as `&:hover::after`; standing after it,
 * focus wins over hover and over the error colour. The paddings set here replace those of the
 * wrapper because this block is added later.
 */
const underlineStyle = css<InputWrapperProps>`
  ${TextXL.M500}
  padding-left: 0;
  padding-right: 0;

  &::after {
    ${layerStyle}
    border-bottom: ${({ noBorder }) => (noBorder ? 0 : 1)}px solid ${Stroke.Stroke2};
    ${({ hasError, $disabled }) => hasError && !$disabled && `border-color: ${Danger.Default};`}
  }
  &:hover::after {
    ${(props) => reactsToPointer(props) && `border-color: ${Stroke.Stroke3};`}
  }
  &&::after {
    ${(props) => reactsToPointer(props) && showsFocus(props) && `border-color: ${Emphasis.Primary};`}
  }
`;

/**
 * A leading icon decides first, so `alignLeft` has no effect beside one.
 */
const getLeftPadding = ({ $hasLeadingIcon, alignLeft }: InputWrapperProps) => {
  if ($hasLeadingIcon) return 10;
  return alignLeft ? 0 : 16;
};

/** The box around an input; other fields build on it, and other style sheets select it. */
export const InputWrapper = styled.div.withConfig({
  // Names with a `$` are held back by styled-components itself; the plain ones need this filter to
  // stay off the div.
  shouldForwardProp: (name) => !isOwnProp(name),
})<InputWrapperProps>`
  ${TextM.R400}
  position: relative;
  z-index: 0;
  box-sizing: border-box;
  display: flex;
  flex-wrap: ${({ suffixPositionAuto }) => (suffixPositionAuto ? 'nowrap' : 'wrap')};
  padding: 0 10px 0 ${getLeftPadding}px;
  transition: color ${Duration.Normal} ${Easing.InOutCurve};
  ${({ theme }) => theme.ie11MinHeightFix}

  &::before,
  &::after {
    z-index: -1;
  }

  ${({ $underline }) => ($underline ? underlineStyle : boxedStyle)}
  ${sizeStyle}
  ${inputContainerStyle}
`;
