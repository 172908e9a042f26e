import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { colors } from '../../theme';

const MOVE = '0.3s ease-in-out';
const CORNER = 12;

/** Covers the window; closed, it lets everything through. */
export const holder = style({
  position: 'fixed',
  zIndex: 10,
  inset: 0,
  containerType: 'size',
  pointerEvents: 'none',
});

export const dimLayer = recipe({
  base: {
    position: 'absolute',
    inset: 0,
    borderRadius: CORNER,
    background: '#000',
    transition: `opacity ${MOVE}`,
  },
  variants: {
    isExtended: {
      true: { opacity: 0.5, pointerEvents: 'auto' },
      false: { opacity: 0 },
    },
  },
});

export const sheet = recipe({
  base: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    width: '100%',
    borderRadius: `${CORNER}px ${CORNER}px 0 0`,
    background: colors.gray,
    color: colors.dark,
    overflowX: 'hidden',
    overflowY: 'auto',
    overscrollBehavior: 'contain',
    pointerEvents: 'auto',
    transition: `height ${MOVE}`,
  },
  variants: {
    isExtended: { true: { height: '100%' }, false: { height: 0 } },
  },
});

/** As high as the window while the sheet still grows, so that nothing in it moves. */
export const content = style({
  display: 'flex',
  flexDirection: 'column',
  minHeight: '100cqh',
  outline: 'none',
});

export const heading = style({
  boxSizing: 'border-box',
  flex: 'none',
  height: 80,
  margin: 0,
  padding: '17px 16px 0',
  color: colors.dark,
  fontSize: 20,
  fontWeight: 600,
  lineHeight: '30px',
  letterSpacing: -0.3,
});

export const body = style({ display: 'flex', flex: 1, flexDirection: 'column' });
