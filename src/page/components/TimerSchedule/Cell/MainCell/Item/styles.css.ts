import { globalStyle, style } from '@vanilla-extract/css';
import {
  firstTextElement,
  otherTextElement,
} from '@/common/components/Schedule/Cell/MainCell/Item/entityItem.css';
import { getDiagonalStripeGradient } from '@/libs/web/getDiagonalStripeGradient';
import stopwatch from '@/page/assets/images/icon-stopwatch-dark.svg?inline';

/** Of the box inside its layer. */
export const Z_INDEX = 2;

/** The colour that the icons take from their card. */
export const iconsBackgroundVar = '--icons-background';

export const box = style({
  position: 'absolute',
  top: 0,
  left: 0,
  zIndex: Z_INDEX,
  boxSizing: 'border-box',
  width: '100%',
  height: '100%',
  overflow: 'clip',
  // The ring of a focused button reaches over the edge.
  overflowClipMargin: 3,
  padding: '6px 8px 8px',
  fontSize: 13,
  transition: 'opacity 0.12s ease',
  vars: { '--svg-icon-color': 'var(--fg-color)' },
});

/** Of a card that the filters leave out. */
export const ghostBox = style({
  background: `${getDiagonalStripeGradient('#e6e6e6', 45)} 0 0 / 7px 7px`,
});

/** Hidden, they are still there for the keyboard, but not for a tap on the card. */
export const logButtons = style({
  selectors: {
    [`${box}:not(:hover, :has(:focus-visible)) &`]: { opacity: 0, pointerEvents: 'none' },
  },
});

export const iconsContainerWrapper = style({
  position: 'absolute',
  top: 6,
  right: 6,
  zIndex: 1,
  borderRadius: 2,
});

export const iconsContainer = style({
  display: 'flex',
  paddingTop: 2,
  paddingLeft: 3,
  borderRadius: 'inherit',
  background: `var(${iconsBackgroundVar})`,
  // A shadow without a colour is black.
  boxShadow: `-6px 0 6px var(${iconsBackgroundVar}, transparent)`,
});

export const boxInner = style({
  display: 'flex',
  boxSizing: 'border-box',
  height: '100%',
  overflow: 'hidden',
  lineHeight: '15px',
  whiteSpace: 'nowrap',
});

export const inRows = style({ flexDirection: 'column', paddingTop: 1 });

globalStyle(`${boxInner} svg:not(:last-child)`, { boxSizing: 'content-box', paddingRight: 4 });

globalStyle(`${boxInner} :is(${firstTextElement}, ${otherTextElement})`, {
  overflow: 'hidden',
  textOverflow: 'ellipsis',
});

/* A name ends beside the icons, or begins there when it reads from right to left. */
globalStyle(`${boxInner}:has(${iconsContainer}) ${firstTextElement}`, {
  boxSizing: 'border-box',
  paddingRight: 22,
});
globalStyle(`${boxInner}:has(${iconsContainer} svg + svg) ${firstTextElement}`, {
  paddingRight: 41,
});

export const hourElement = style({
  position: 'absolute',
  bottom: 4,
  left: 8,
  zIndex: 2,
  borderRadius: 2,
  fontSize: 12,
  fontVariantNumeric: 'tabular-nums',
});

/* High contrast would leave a timer's dial its colours, which may be those of the ground. */
globalStyle(`${hourElement} svg`, {
  outline: '1px solid transparent',
  forcedColorAdjust: 'auto',
});

/** A stopwatch in the card's text colour: the hours beside it are logged and not just planned. */
export const loggedMark = style({
  display: 'inline-block',
  margin: '0 4px 0 -1px',
  // High contrast would take away a ground.
  border: '7px solid',
  verticalAlign: -3,
  maskImage: `url("${stopwatch}")`,
  maskSize: 'contain',
});
