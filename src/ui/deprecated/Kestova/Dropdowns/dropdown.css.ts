/*
 * Styles the parts of the dropdown: the frame, the button, the floating list, its rows and their
 * tick marks. The recipes take `isOpen` or `isActive` from the components, so state reaches the
 * styles as a variant and the transitions run between the two looks.
 */
import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '../Animation';
import { ZEP } from '../Colors';
import { VE_E150 } from '../Elevations';
import { focusedPlate, hiddenMark, plate, plated, shownPlate } from '../List/plate';
import { Label14 } from '../Typography';

const { Emphasis, Surface } = ZEP.Lt;
const { Duration, Easing } = Settings;

/**
 * The relative position makes this the box from which the list's `top` and `left` are measured.
 */
export const container = style({ ...Label14.VE_SB600, position: 'relative' });

export const button = style({
  selectors: {
    // Weighs more than the button's own padding.
    '&&': { justifyContent: 'space-between', width: '100%', padding: 10, textAlign: 'start' },
  },
});

/**
 * At least as wide as the button, and wider when a label needs it. Only the closed look is a
 * variant; the base is the open one.
 */
export const list = recipe({
  base: {
    position: 'absolute',
    top: '100%',
    left: 0,
    zIndex: 1,
    boxSizing: 'border-box',
    width: 'max-content',
    minWidth: '100%',
    borderRadius: 6,
    padding: 6,
    background: Emphasis.White,
    ...VE_E150,
    transformOrigin: 'top',
    transition: `${Duration.Short} ${Easing.InOutBounce}`,
    transitionProperty: 'opacity, transform',
  },
  variants: {
    isOpen: { false: { opacity: 0, transform: 'scaleY(0.85)', pointerEvents: 'none' } },
  },
});

/**
 * The active colour names the hover and focus states again because the base's selectors for them
 * outweigh a plain class; without that, a hovered active row would lose its colour.
 */
export const item = recipe({
  base: {
    ...Label14.VE_M500,
    ...plated,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    boxSizing: 'border-box',
    minWidth: 140,
    borderRadius: 6,
    padding: '10px 12px',
    outline: 'none',
    color: Emphasis.Medium,
    cursor: 'pointer',
    transition: `color ${Duration.Short} ${Easing.InOutCurve}`,
    '::before': { ...plate, background: Surface.Surf4 },
    selectors: {
      '& + &': { marginTop: 4 },
      '&:hover, &:focus-visible': { color: Emphasis.High },
      '&:hover::before': shownPlate,
      '&:focus-visible::before': focusedPlate,
    },
  },
  variants: {
    isActive: {
      true: { selectors: { '&, &:hover, &:focus-visible': { color: Emphasis.Primary } } },
    },
  },
});

/**
 * Each row has a mark; the active variant only makes it visible. It doesn't shrink beside a long
 * label.
 */
export const mark = recipe({
  base: {
    ...hiddenMark,
    display: 'flex',
    flex: 'none',
    vars: { '--svg-icon-color': Emphasis.Medium },
  },
  variants: { isActive: { true: { opacity: 1, transform: 'none' } } },
});
