/*
 * Styles what stands inside the box: the container, the input, the hidden measuring text and the
 * icons. They are reached by class name, so the markup must use these names. The functions in the
 * styles run with the props of the styled component that includes them. Where one yields false, no
 * valid declaration results and the inherited or default value stays.
 */
import { css } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { ZEP } from '../Kestova/Colors';
import type { InputWrapperProps } from './InputWrapperProps';

const { Disabled, High, Low, Medium } = ZEP.Lt.Emphasis;
const { Duration, Easing } = Settings;

/**
 * Being disabled comes first. `color` reaches the placeholder only when it is static; otherwise
 * the placeholder is `Low`, whatever colour the text has.
 */
const getPlaceholderColor = ({ $disabled, isStaticPlaceholder, color }: InputWrapperProps) => {
  if ($disabled) return Disabled;
  return isStaticPlaceholder ? (color ?? Medium) : Low;
};

/**
 * Meant for the wrapper itself; `.input-container` and the input inside set their own cursor
 * further down.
 */
const getCursor = ({ $disabled, acceptsKeystroke }: InputWrapperProps) => {
  if ($disabled) return 'not-allowed';
  return acceptsKeystroke ? 'pointer' : 'text';
};

/**
 * The colour is set as a custom property on `.icon`, so the content inherits it. On hover a
 * disabled icon is given the same colour again and so doesn't seem to react. `flex: none` keeps
 * icons from shrinking when the text needs room.
 */
const iconStyle = css<InputWrapperProps>`
  .icon {
    --svg-icon-color: ${({ $disabled }) => ($disabled ? Disabled : Medium)};
    display: flex;
    flex: none;
    align-items: center;
    max-width: 24px;
    padding: 0;
  }
  .icon.left {
    margin-right: 10px;
  }
  .icon svg * {
    transition: ${Duration.Short} ${Easing.InOutCurve};
    transition-property: stroke, fill;
  }
  .icon.iconClickable {
    cursor: pointer;

    &:hover {
      --svg-icon-color: ${({ $disabled }) => ($disabled ? Disabled : Low)};
    }
  }
`;

/**
 * With `autoSize` the input doesn't grow, and its 1px width is held at 30px by `min-width` until
 * an inline width overrides it; the transition is off then. `color` falls back to `High` only when
 * undefined, and being disabled beats both. This block must come after the general cursor rule in
 * `inputContainerStyle`: both selectors weigh the same, and the `default` cursor of a read-only
 * input has to win. Hiding the arrows takes both `appearance: textfield` and the WebKit
 * pseudo-elements, as browsers differ.
 */
const inputStyle = css<InputWrapperProps>`
  .input-container input {
    box-sizing: border-box;
    align-self: ${({ readOnly }) => !readOnly && 'stretch'};
    flex: ${({ autoSize }) => (autoSize ? 0 : 1)} 1 auto;
    width: ${({ autoSize }) => (autoSize ? '1px' : '100%')};
    min-width: ${({ autoSize }) => (autoSize ? 30 : 1)}px;
    margin: 0;
    border: 0;
    border-radius: 0;
    outline: none;
    box-shadow: none;
    padding: 0;
    background: none;
    color: ${({ $disabled, color = High }) => ($disabled ? Disabled : color)};
    font: inherit;
    text-overflow: ${({ ellipsis }) => ellipsis && 'ellipsis'};
    cursor: ${({ readOnly }) => readOnly && 'default'};
    transition: ${({ autoSize }) => (autoSize ? 'none' : `color ${Duration.Normal} ${Easing.InOutCurve}`)};

    &::placeholder {
      color: ${getPlaceholderColor};
      opacity: 1;
    }
    &::-webkit-contacts-auto-fill-button,
    &::-webkit-search-cancel-button {
      display: none !important;
    }
    ${({ hideArrows }) =>
      hideArrows &&
      css`
        appearance: textfield;

        &::-webkit-inner-spin-button,
        &::-webkit-outer-spin-button {
          margin: 0;
          appearance: none;
        }
      `}
  }
`;

/** What stands in the box, by the class names that other fields give their own parts too. */
export const inputContainerStyle = css<InputWrapperProps>`
  cursor: ${getCursor};
  user-select: ${({ acceptsKeystroke }) => acceptsKeystroke && 'none'};

  .input-container {
    position: relative;
    display: flex;
    flex: ${({ suffixPositionAuto }) => (suffixPositionAuto ? '0 1 auto' : '1')};
    align-items: center;
    max-width: 100%;
  }
  .input-container,
  .input-container input {
    cursor: ${({ acceptsKeystroke }) => (acceptsKeystroke ? 'pointer' : 'text')};
  }
  .measure-this {
    position: absolute;
    height: 0;
    overflow: hidden;
    letter-spacing: 0;
    white-space: pre;
  }

  ${iconStyle}
  ${inputStyle}

  .input-container .icon {
    align-self: stretch;
  }
  .icon-down,
  .icon-search,
  .icon-close {
    cursor: pointer;
  }
  .icon-search {
    margin-right: ${({ noPadding }) => !noPadding && '5px'};
  }
`;
