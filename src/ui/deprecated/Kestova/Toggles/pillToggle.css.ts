/*
 * Styles a switch by the `aria-checked` of its track, which decides both the ground and the place
 * of the knob, so no class has to change with the state.
 */
import { style } from '@vanilla-extract/css';
import { Settings } from '../Animation';
import { focusRing } from '../Buttons/focusRing';
import { ZEP } from '../Colors';

const { Emphasis } = ZEP.Lt;
/**
 * Shared, so that the ground and the knob change in step.
 */
const CURVE = `${Settings.Duration.Normal} ${Settings.Easing.InOutCurve}`;

/**
 * The rule for the checked state follows the one for hovering and weighs the same, so a switch
 * that is on keeps its colour under the pointer.
 */
export const track = style({
  display: 'inline-flex',
  alignItems: 'center',
  flexShrink: 0,
  boxSizing: 'border-box',
  width: 32,
  height: 16,
  border: 0,
  borderRadius: 8,
  padding: 2,
  // Its edge where high contrast takes away the ground.
  outline: '1px solid transparent',
  background: Emphasis.Disabled,
  cursor: 'pointer',
  transition: `background-color ${CURVE}`,
  selectors: {
    '&:hover': { background: Emphasis.Low },
    '&[aria-checked="true"]': { background: Emphasis.Primary },
    '&:focus-visible': focusRing,
  },
});

/** As wide as the way that the knob can go. */
export const knobCarrier = style({
  width: 'calc(100% - 12px)',
  height: '100%',
  transition: `transform ${CURVE}`,
  selectors: { [`${track}[aria-checked="true"] > &`]: { transform: 'translateX(100%)' } },
});

/**
 * The size matches the 12px taken off the carrier. Of 32px the padding leaves 28, the carrier gets
 * 16, and moving it by its own width brings the knob to 16 + 12 = 28, the far edge.
 */
export const knob = style({
  display: 'block',
  width: 12,
  height: 12,
  borderRadius: '50%',
  background: Emphasis.White,
  '@media': {
    '(forced-colors: active)': { forcedColorAdjust: 'none', background: 'ButtonText' },
  },
});
