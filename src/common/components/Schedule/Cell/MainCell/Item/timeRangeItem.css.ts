import { style } from '@vanilla-extract/css';
import { duringGesture } from '../../../styles/layout';
import { TIME_RANGE_HEIGHT_PX } from '../../../Window/createRowHeightGetter';
import { PIN_RIGHT_CLSS } from './helpers/itemConstants';

const LIGHT = '#CFD8E5';
const DARK = '#344765';
const DARKER = '#242C39';
const LINE = '#8290AA';

const FOOT_SIZE = 8;

const foot = {
  content: '',
  position: 'absolute',
  top: '100%',
  zIndex: 2,
  width: FOOT_SIZE,
  height: FOOT_SIZE,
  background: LIGHT,
} as const;

const hidden = { display: 'none' };

/** The band at the foot of the header row, also in the picture of a drag. */
export const box = style({
  boxSizing: 'border-box',
  position: 'absolute',
  bottom: 0,
  zIndex: 5,
  display: 'flex',
  alignItems: 'center',
  height: TIME_RANGE_HEIGHT_PX,
  padding: '0 5px',
  borderRadius: '4px 4px 0 0',
  outline: 'none',
  background: LIGHT,
  cursor: 'pointer',
  fontSize: 12,
  lineHeight: '16px',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
  transition: 'top 0.4s ease',
  '::before': { ...foot, left: 0, clipPath: 'polygon(0 0, 100% 0, 0 100%)' },
  '::after': { ...foot, right: 0, clipPath: 'polygon(0 0, 100% 0, 100% 100%)' },
  selectors: {
    '&:hover': { background: '#BFCBDC' },
    '&:hover::before, &:hover::after': hidden,
    '&[data-show-left-edge="false"]::before': hidden,
    '&[data-show-right-edge="false"]::after': hidden,
  },
});

export const resize = style({
  position: 'absolute',
  top: 0,
  zIndex: 2,
  display: 'none',
  alignItems: 'center',
  justifyContent: 'center',
  width: 8,
  height: TIME_RANGE_HEIGHT_PX,
  background: DARK,
  cursor: 'ew-resize',
  '::before': {
    content: '',
    position: 'absolute',
    top: '100%',
    left: 0,
    width: '100%',
    height: 4,
    background: 'inherit',
    clipPath: 'polygon(0 0, 100% 0, 50% 100%)',
  },
  selectors: {
    [`${box}:hover &`]: { display: 'flex' },
    '&:hover': { background: DARKER },
  },
});

export const leftResize = style([resize, { left: -3, borderTopLeftRadius: 4 }]);

export const rightResize = style([resize, { right: -3, borderTopRightRadius: 4 }]);

const gripLine = {
  content: '',
  position: 'absolute',
  top: 10,
  width: 1,
  height: 4,
  borderRadius: 1,
  background: '#DCE2EB',
} as const;

/** The two lines on a handle. */
export const resizeInner = style({
  '::before': { ...gripLine, left: 2.4 },
  '::after': { ...gripLine, right: 2.4 },
});

/** Runs down through all rows, without keeping a press from them. */
export const border = style({
  position: 'absolute',
  top: '100%',
  width: 1,
  height: 'calc(var(--screen-height) - 112px)',
  background: LINE,
  pointerEvents: 'none',
  selectors: { [`${box}:hover &`]: { background: DARK } },
});

export const leftBorder = style([border, { left: 0 }]);

export const rightBorder = style([border, { right: 0 }]);

/**
 * Nothing to be seen: lies left of the band, over all earlier weeks. So it comes into sight or leaves it
 * whenever the band's start passes the left edge, also in a jump.
 */
export const startMark = style({
  position: 'absolute',
  bottom: 0,
  width: 1e6,
  height: TIME_RANGE_HEIGHT_PX,
  translate: '-100%',
  pointerEvents: 'none',
});

/** Leads back to an end of the range that is out of sight. */
export const arrow = style({
  position: 'absolute',
  top: 2.5,
  zIndex: 2,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: 20,
  height: 20,
  padding: 0,
  border: 'none',
  borderRadius: 4,
  outline: 'none',
  background: LINE,
  cursor: 'pointer',
  // Its place is hidden.
  visibility: 'visible',
  vars: { '--svg-icon-color': '#fff' },
  selectors: {
    '&[data-direction="left"]': { left: 6 },
    '&[data-direction="right"]': { right: 6 },
    // The target itself is moved up by its own height.
    [`.${PIN_RIGHT_CLSS} &`]: { top: 27 },
    '&:hover, &:focus-visible': { background: DARK },
    '&:active': { background: DARKER },
  },
  '@media': { '(max-width: 767px)': { display: 'none' } },
});

/** Lies on the band, above the days, and lets the pointer through. */
export const closePlace = style({
  position: 'absolute',
  bottom: 0,
  zIndex: 7,
  display: 'flex',
  alignItems: 'center',
  height: TIME_RANGE_HEIGHT_PX,
  pointerEvents: 'none',
});

/** At the band's end; where that is out of sight, at the grid's edge. */
export const closeArrow = style([
  arrow,
  {
    position: 'sticky',
    top: 'auto',
    right: 12,
    display: 'none',
    flex: 'none',
    margin: '0 12px 0 auto',
    borderRadius: '50%',
    background: DARK,
    pointerEvents: 'auto',
    selectors: {
      '&:active': { background: DARKER },
      [`${closePlace}[data-has-arrow="true"] &`]: { right: 32 },
    },
    '@media': {
      '(min-width: 768px)': {
        selectors: {
          [`${box}:hover + ${closePlace} &, ${closePlace}:hover &`]: { display: 'flex' },
          [duringGesture]: { display: 'none' },
        },
      },
    },
  },
]);
