/*
 * Styles the carousel's dots and the steps that slide or fade past each other. Each rule for a
 * moving step answers to a class that `CSSTransition` in `CarouselStep` puts on `StyledStep` while
 * it enters or leaves. `DURATION` serves both there and in the transitions here, so a step is
 * unmounted just when its movement ends.
 */
import styled, { css } from 'styled-components';
import { FOCUS_OUTLINE } from '../Kestova/Focus';

/** Of a change of steps, in milliseconds. */
export const DURATION = 400;

export const StyledDotsContainer = styled.div`
  display: flex;
  justify-content: center;
  margin-bottom: 18px;
`;

/**
 * The `::before` makes the target 14 px wide and 24 px high; with the margin of 6 px, neighbouring
 * targets meet without overlapping. `[aria-current]` matches whatever the value, even "false", so
 * the other dots must go without the attribute.
 */
export const StyledDot = styled.button`
  position: relative;
  width: 8px;
  height: 8px;
  margin-right: 6px;
  padding: 0;
  border: 0;
  border-radius: 50%;
  background: ${({ theme }) => theme.grey};
  cursor: pointer;

  &:last-child {
    margin-right: 0;
  }
  &[aria-current] {
    background: ${({ theme }) => theme.charcoalGrey};
  }
  &[aria-current],
  &:disabled {
    cursor: default;
  }
  &:focus-visible {
    ${FOCUS_OUTLINE}
    outline: none;
  }
  /* Easier to hit than it looks. */
  &::before {
    content: '';
    position: absolute;
    inset: -8px -3px;
  }
`;

/**
 * The clipping needs the steps as direct children. `clip`, unlike `hidden`, leaves the vertical
 * overflow visible.
 */
export const StyledStepContainer = styled.div`
  position: relative;

  /* A step that slides passes over nothing beside it. */
  &:has(> [class*='-active']) {
    overflow-x: clip;
  }
`;

/**
 * Measured from `StyledStepContainer`, which is positioned for this.
 */
const outOfFlow = css`
  position: absolute;
  top: 0;
  left: 0;
`;

/**
 * Belongs in the `-active` rules alone: under `-enter`, the jump to the starting place would
 * itself be animated.
 */
const move = css`
  transition: transform ${DURATION}ms ease-out;
`;

const fade = css`
  ${outOfFlow}
  height: 100%;
  transition: opacity ${DURATION}ms ease-out;
`;

/**
 * A step keeps its `-enter` class while it has `-enter-active`, so the active rule must come later
 * to win at equal specificity. With `step-left`, the new step comes from the right and the old one
 * goes off to the left.
 */
export const StyledStep = styled.div`
  width: 100%;

  &.step-left-enter {
    transform: translateX(100%);
  }
  &.step-right-enter {
    transform: translateX(-100%);
  }
  &.step-left-enter-active {
    ${move}
    transform: none;
  }
  &.step-right-enter-active {
    ${outOfFlow}
    ${move}
    transform: none;
  }
  &.step-left-exit-active {
    ${outOfFlow}
    ${move}
    transform: translateX(-100%);
  }
  &.step-right-exit-active {
    ${outOfFlow}
    ${move}
    transform: translateX(100%);
  }

  &.fade-enter {
    opacity: 0;
  }
  &.fade-enter-active {
    ${fade}
    opacity: 1;
  }
  &.fade-exit-active {
    ${fade}
    opacity: 0;
  }
`;
