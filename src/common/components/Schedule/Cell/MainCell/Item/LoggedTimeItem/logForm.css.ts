import { globalStyle, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { VE_FOCUS_OUTLINE } from '@/ui/deprecated/Kestova/Focus';

const INK = '#363d46';
const DISABLED_GROUND = '#ebebeb';

/** Covers the words and hours of the box below it. */
export const baseLogWrapper = recipe({
  base: {
    boxSizing: 'border-box',
    position: 'absolute',
    right: 3,
    zIndex: 3,
    display: 'flex',
    alignItems: 'flex-end',
    paddingLeft: 5,
    fontWeight: 500,
  },
  variants: {
    height: { default: { height: 24 }, full: { height: '100%' } },
    bottom: {
      medium: { bottom: 4 },
      // A quarter of an hour is lower than the form, and shows the middle of it.
      small: { bottom: 'min(1px, 50% - 12px)' },
    },
  },
});

/** As high as the button, with room for "0.75" beside the padding. */
export const input = style({
  boxSizing: 'content-box',
  width: 37,
  height: 21,
  margin: '0 5px 0 0',
  border: 0,
  borderRadius: 3,
  padding: '0 6px 2px 0',
  background: 'white',
  color: INK,
  font: 'inherit',
  fontSize: 13,
  textAlign: 'right',
  appearance: 'textfield',
  selectors: {
    '&[data-with-time-format="true"]': { paddingLeft: 6 },
    '&:focus': { ...VE_FOCUS_OUTLINE, outline: 0 },
    '&:disabled': { background: DISABLED_GROUND },
  },
});

globalStyle(`${input}::-webkit-inner-spin-button, ${input}::-webkit-outer-spin-button`, {
  appearance: 'none',
  margin: 0,
});

export const inputTime = style({ marginRight: 5 });

globalStyle(`${inputTime} input:disabled`, { background: DISABLED_GROUND });

export const button = style({
  boxSizing: 'border-box',
  flexShrink: 0,
  width: 41,
  height: 23,
  margin: 0,
  border: '1px solid rgba(0, 0, 0, 0.2)',
  borderRadius: 4,
  padding: '0 0 3px',
  background: 'white',
  color: INK,
  font: 'inherit',
  fontSize: 13,
  cursor: 'pointer',
  selectors: {
    '&:hover': { background: '#f2f3f5' },
    '&:active': { background: '#e6e8ec' },
    '&:focus-visible': { ...VE_FOCUS_OUTLINE, outline: 0 },
  },
});
