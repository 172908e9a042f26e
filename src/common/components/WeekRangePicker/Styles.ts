/*
 * Holds the styled elements of the week picker and exports them as one object. The look of a
 * button is written once: the today button takes it for itself, while the arrows' container
 * applies it to the buttons inside it.
 */
import styled, { css } from 'styled-components';
import { FOCUS_OUTLINE } from '@/ui/deprecated/Kestova/Focus';
import { roleColors } from '@/ui/theme/roleColors';

const { Action, Stroke, Text } = roleColors;

/** As high as the button that names the week. */
const buttonLook = css`
  box-sizing: border-box;
  height: 28px;
  border: 1px solid ${Stroke.StrokeRole.ActionMirl[0]};
  background: none;
  color: ${Text.Secondary[0]};
  cursor: pointer;

  &:hover:enabled {
    background: ${Action.ActionMirl.Default[0]};
  }
  &:focus-visible {
    z-index: 1;
    outline: none;
    ${FOCUS_OUTLINE}
  }
`;

/**
 * The shared look comes first so that the rules below can override it. Its hover rule holds for
 * enabled buttons only, so a disabled one doesn't light up.
 */
const TodayButton = styled.button`
  ${buttonLook}
  margin-right: 10px;
  border-radius: 4px;
  padding: 0 12px;
  font-size: 14px;
  font-weight: 400;

  &:disabled {
    color: ${Text.Disabled[0]};
    cursor: default;
  }
`;

/** Its two buttons look like one. */
const ArrowsContainer = styled.div`
  display: flex;
  margin-right: 10px;

  button {
    ${buttonLook}
    display: flex;
    align-items: center;
    justify-content: center;
    width: 28px;
    padding: 0;
  }
  svg {
    height: 10px;
  }
  button:first-child {
    border-right: 0;
    border-radius: 4px 0 0 4px;
  }
  button:last-child {
    border-left: 0;
    border-radius: 0 4px 4px 0;
  }
`;

const RangeLabelContainer = styled.div`
  margin-right: 10px;
  letter-spacing: -0.3px;
`;

/**
 * Unlike the buttons, this takes its colour from the styled-components theme, and so follows the
 * theme provider above it.
 */
const DateContainer = styled.div`
  display: flex;
  flex-direction: row;
  outline: none;
  color: ${({ theme }) => theme.primary};
  font-size: 16px;
  font-weight: 500;
  line-height: 20px;
  cursor: pointer;
`;

/** Parts that the containers around the picker hide in narrow windows. */
export const Styles = { TodayButton, ArrowsContainer, RangeLabelContainer, DateContainer };
