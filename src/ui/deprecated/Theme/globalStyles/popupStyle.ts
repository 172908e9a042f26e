/*
 * Supplies the CSS text for popups: a backdrop that fills the window and centres what it holds,
 * the white box itself, and the fade that `.in` starts. Under `.popup-outer.small` the backdrop
 * loses its tint and its flex centring, and the box gets a caret from `caret`, or from
 * `caretBelow` when it also has `.bottomArrow`.
 */
import { colors } from '../colors';

/** A triangle in the colour of the popup's edge, and a smaller white one inside it. */
const caret = `
  &::before,
  &::after {
    content: '';
    position: absolute;
    bottom: 100%;
    left: 50%;
    border: solid transparent;
    border-top-width: 0;
    transform: translateX(-50%);
  }
  &::before {
    border-width: 0 11px 11px;
    border-bottom-color: #d0d8df;
  }
  &::after {
    border-width: 0 10px 10px;
    border-bottom-color: white;
  }
`;

/**
 * Only what differs from `caret`, which has to apply to the same element: `content`, the absolute
 * position and the centring come from there. `bottom: auto` undoes the `bottom: 100%` set there.
 * The white triangle is 1px smaller than the one behind it (10 against 11), which leaves a thin
 * edge in view.
 */
const caretBelow = `
  &::before,
  &::after {
    top: 100%;
    bottom: auto;
  }
  &::before {
    border-width: 11px 11px 0;
    border-top-color: rgba(0, 0, 0, 0.18);
  }
  &::after {
    border-width: 10px 10px 0;
    border-top-color: white;
  }
`;

/**
 * `forwards` keeps the last frame, so `scale(1)` stays on a popup for as long as it has `.in`, and
 * a `transform` from an ordinary rule has no effect there.
 */
export const popupStyle = `
  @keyframes popIn {
    from {
      opacity: 0;
      transform: scale(0.95);
    }
    to {
      opacity: 1;
      transform: scale(1);
    }
  }
  @keyframes popOut {
    from {
      opacity: 1;
      transform: scale(1);
    }
    to {
      opacity: 0;
      transform: scale(0.8);
    }
  }

  .popup-outer {
    position: fixed;
    z-index: 10000;
    inset: 0;
    display: flex;
    align-items: center;
    justify-content: center;
    background: color-mix(in srgb, ${colors.blue} 25%, transparent);
  }
  .popup {
    position: absolute;
    border: 0;
    border-radius: 2px;
    background: white;
    box-shadow:
      0 10px 30px rgba(0, 0, 0, 0.12),
      0 1px 4px rgba(0, 0, 0, 0.12);
  }
  .popup-top {
    z-index: 1000010 !important;
  }
  .popup.dialog {
    margin: 0;
  }
  .popup-base.in,
  .popup.in,
  .person-popup.in {
    animation: popIn 200ms ease forwards;
  }

  .popup-outer.small {
    display: block;
    background: none;
    font-size: 12px;
    line-height: 18px;

    p {
      text-align: center;
    }
    footer {
      display: flex;
      align-items: center;
      justify-content: center;
      margin-top: 30px !important;
      border: 0;
      background: transparent;
    }
    .popup {
      ${caret}
    }
    .popup.bottomArrow {
      ${caretBelow}
    }
  }

  .popup-confirm p {
    overflow-wrap: break-word;
  }
  .popup-confirm.text-big p {
    font-size: 16px;
  }
`;
