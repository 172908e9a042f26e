import { createVar, fallbackVar, style } from '@vanilla-extract/css';
import { Settings } from '@/ui/deprecated/Kestova/Animation';

/** The rounding of the element that the ring runs around. */
export const focusOutlineBorderRadius = createVar();

const outlineWidth = createVar();
const outlineOffset = createVar();
const outlineOff = createVar();

const clip = (inset: string) =>
  `inset(${inset} round calc(${fallbackVar(focusOutlineBorderRadius, '0px')} * 1.33))`;

/**
 * A ring that grows out from under a positioned element. It shows for the keyboard and for focus
 * that the program gives, not for the mouse: see `useButtonAutoFocus`.
 */
export const focusOutline = style({
  vars: {
    [outlineWidth]: '2px',
    [outlineOffset]: '1px',
    [outlineOff]: `calc(-1 * (${outlineWidth} + ${outlineOffset}))`,
  },
  '::after': {
    content: '',
    position: 'absolute',
    inset: 0,
    borderRadius: 'inherit',
    outline: `${outlineWidth} solid #B7D9F8`,
    outlineOffset,
    clipPath: clip('0px'),
    transition: `clip-path ${Settings.Duration.Normal} ${Settings.Easing.InOutCurve}`,
  },
  selectors: {
    '&:focus-visible::after, &.focus-visible::after, &.auto-focus:not(.active)::after': {
      clipPath: clip(outlineOff),
    },
  },
});
