/*
 * Styles a snackbar as a fixed bar that sets icon or spinner, text and link in one row, with the
 * close button pinned to its right end. Props that start with $ bring state into the CSS and are
 * kept off the DOM element. The left offset travels in --snackbar-left because both the position
 * and the width limit depend on it. Class names on the container choose the ground.
 */
import styled, { css, keyframes } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { Primary, Radix, ZEP } from '../Kestova/Colors';
import { Label14 } from '../Kestova/Typography';

const { Emphasis } = ZEP.Lt;
const { Duration, Easing } = Settings;
const MOTION = '225ms cubic-bezier(0, 0, 0.2, 1)';

const fadeIn = keyframes`
  from {
    opacity: 0;
  }
  to {
    opacity: 1;
  }
`;

const fadeOut = keyframes`
  from {
    opacity: 1;
  }
  to {
    opacity: 0;
  }
`;

type ContainerProps = {
  $isClosing: boolean;
  $hasIconLeft: boolean;
  $hasCloseSlot: boolean;
  /** In pixels, from the window's left edge. */
  $left: number;
};

/**
 * With $left 100 in a window 400 pixels wide, the width limit is 400 - 100 - 16 = 284; the class
 * mobile resets the variable, so position and limit move together. Keyframes inside a function
 * need the css helper to be registered. Going from fadeIn to fadeOut changes the animation's name,
 * which starts it anew, and "both" holds its last frame.
 */
export const Container = styled.div<ContainerProps>`
  ${Label14.M500}
  --snackbar-left: ${({ $left }) => $left}px;
  position: fixed;
  left: var(--snackbar-left);
  z-index: 10006;
  display: flex;
  flex-direction: row;
  align-items: center;
  width: max-content;
  max-width: calc(100vw - var(--snackbar-left) - 16px);
  height: 40px;
  padding-right: ${({ $hasCloseSlot }) => ($hasCloseSlot ? 40 : 16)}px;
  padding-left: ${({ $hasIconLeft }) => ($hasIconLeft ? 10 : 16)}px;
  border-radius: 5px;
  /* Its edge where high contrast takes away the ground. */
  outline: 1px solid transparent;
  background: ${Emphasis.High};
  color: white;
  will-change: transform, bottom, background-color;
  transition:
    bottom ${MOTION},
    background-color ${MOTION};
  animation: ${({ $isClosing }) => css`
    ${$isClosing ? fadeOut : fadeIn} ${MOTION} both
  `};

  &,
  & * {
    box-sizing: border-box;
  }
  :is(a, button):focus-visible {
    outline: 2px solid currentColor;
    outline-offset: 1px;
  }
  a {
    color: ${Radix.Primary.Zorl[7]};
  }

  &.mobile {
    --snackbar-left: 40px;
  }
  &.warning {
    background: ${({ theme }) => theme.darkOrange};
  }
  &.error {
    background: ${({ theme }) => theme.red};
  }
  &.success {
    background: #0bab03;
  }
  &.info {
    background: ${Emphasis.Primary};

    a {
      color: ${Emphasis.White};
      text-decoration: underline;
      transition: color ${Duration.Short} ${Easing.InOutCurve};
    }
    a:hover {
      color: ${Primary.Zorl.Light[4]};
    }
  }
`;

export const IconLeft = styled.div`
  --svg-icon-color: ${Emphasis.White};
  flex: none;
  width: 20px;
  height: 20px;
  margin-right: 8px;

  svg {
    display: block;
    width: 100%;
    height: 100%;
  }
`;

/**
 * The negative margin reaches into the container's padding: of its 16 pixels, 6 are left before
 * the spinner.
 */
export const Spinner = styled.div`
  flex: none;
  height: 24px;
  margin-right: 10px;
  margin-left: -10px;

  svg {
    width: 24px;
    height: 24px;
    animation: rotate 0.6s linear infinite;
  }
`;

/** Ends in "…" where the window does. */
export const Text = styled.div`
  position: relative;
  min-width: 0;
  overflow: hidden;
  text-overflow: ellipsis;
  white-space: pre;
`;

/**
 * Being a button, it is missed by the container's colour for anchors and sets the same one itself.
 */
export const Link = styled.button`
  ${Label14.M500}
  flex: none;
  margin: 0 0 0 16px;
  padding: 0;
  border: 0;
  background: none;
  color: ${Radix.Primary.Zorl[7]};
  cursor: pointer;
`;

/**
 * Its absolute position takes it out of the row, so $hasCloseSlot must reserve the room: 8 + 24 +
 * 8 = 40 pixels.
 */
export const IconRight = styled.button`
  position: absolute;
  top: 8px;
  right: 8px;
  display: flex;
  align-items: center;
  justify-content: center;
  width: 24px;
  height: 24px;
  padding: 0;
  border: 0;
  background: none;
  color: inherit;
  cursor: pointer;
  transition: opacity ${Duration.Short} ${Easing.InOutCurve};

  &:hover {
    opacity: 0.5;
  }
`;
