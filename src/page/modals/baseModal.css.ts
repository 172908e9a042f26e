import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { colors } from '../theme';
import { COLOR_CHANGE, pointedAt } from '../theme/pointedAt';

const MOVE = '0.3s ease-in-out';
const CORNER = 12;
const SCROLL_BAR = 4;

/** Covers the window; closed, it lets everything through. */
export const holder = style({
  position: 'fixed',
  zIndex: 10,
  inset: 0,
  containerType: 'inline-size',
  pointerEvents: 'none',
});

export const backdrop = recipe({
  base: {
    position: 'absolute',
    inset: 0,
    borderRadius: CORNER,
    background: colors.surface1000,
    transition: `opacity ${MOVE}`,
  },
  variants: {
    isOpen: {
      true: { opacity: 0.5, pointerEvents: 'auto' },
      false: { opacity: 0 },
    },
  },
});

export const panel = recipe({
  base: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    borderRadius: `${CORNER}px ${CORNER}px 0 0`,
    background: colors.gray,
    overflowX: 'hidden',
    overflowY: 'scroll',
    overscrollBehavior: 'contain',
    pointerEvents: 'auto',
    transition: `transform ${MOVE}`,
    selectors: {
      '&::-webkit-scrollbar': { width: SCROLL_BAR },
      '&::-webkit-scrollbar-thumb': { borderRadius: SCROLL_BAR, background: colors.crayola },
    },
  },
  variants: {
    isOpen: { false: { transform: 'translateY(100%)' } },
  },
});

/** As wide as the window, with or without a scroll bar over its edge. */
export const content = style({
  display: 'flex',
  flexDirection: 'column',
  width: '100cqw',
  minHeight: '100%',
});

export const body = style({
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  outline: 'none',
});

/** Lies over the top of the content, which can be pressed through it. */
export const closeHolder = style({
  position: 'sticky',
  zIndex: 1,
  top: 0,
  display: 'flex',
  justifyContent: 'flex-end',
  height: 44,
  marginBottom: -44,
  pointerEvents: 'none',
});

/** Its cross has 5 px of room in its own box, and stands 25 px from the top and 20 from the edge. */
export const closeControl = style({
  display: 'flex',
  height: 24,
  margin: '20px 15px 0',
  padding: 0,
  border: 0,
  borderRadius: 5,
  background: 'none',
  cursor: 'pointer',
  pointerEvents: 'auto',
  transition: COLOR_CHANGE,
  ...pointedAt,
  selectors: { '&:focus-visible': { outline: `2px solid ${colors.blue}` } },
});
