import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { colors } from '../../theme';

const SHADOW = '0 1px 4px rgb(9 30 66 / 22%)';

export const field = style({ position: 'relative', marginTop: 24 });

/** Over all of the window but the notes box. */
export const shade = recipe({
  base: {
    position: 'fixed',
    zIndex: 1,
    inset: 0,
    background: '#000',
    transition: 'opacity 0.3s',
  },
  variants: {
    isShown: { true: { opacity: 0.3 }, false: { opacity: 0, pointerEvents: 'none' } },
  },
});

/** Hangs below the box, and stays in sight while that is longer than the window. */
export const below = style({
  position: 'sticky',
  zIndex: 2,
  bottom: 8,
  display: 'flex',
  alignItems: 'flex-start',
  gap: 4,
  // What the service says may need several lines, and then pushes down what follows.
  minHeight: 24,
  margin: '4px -2px -28px 0',
  pointerEvents: 'none',
});

/** Cuts what it holds at the edges of the notes box. */
export const overBox = style({
  position: 'absolute',
  zIndex: 2,
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'flex-end',
  borderRadius: 5,
  overflow: 'clip',
  pointerEvents: 'none',
});

/** Behind the buttons where they lie over the box, so that no words show between them. */
export const behindButtons = style({
  position: 'sticky',
  bottom: 0,
  flex: 'none',
  height: 44,
  marginBottom: -36,
  background: `linear-gradient(transparent, ${colors.surface0} 12px)`,
});

export const button = style({
  display: 'grid',
  flex: 'none',
  placeItems: 'center',
  width: 24,
  height: 24,
  border: 0,
  borderRadius: 4,
  padding: 0,
  background: colors.surface0,
  boxShadow: SHADOW,
  pointerEvents: 'auto',
  cursor: 'pointer',
  selectors: {
    '&:hover': { background: '#f3f2f5' },
    '&:focus-visible': { outline: `2px solid ${colors.blue}` },
  },
});

export const failure = style({
  boxShadow: SHADOW,
  borderRadius: 4,
  padding: '3px 8px',
  background: colors.surface0,
  color: colors.darkRed,
  fontSize: 12,
  lineHeight: '18px',
  overflowWrap: 'anywhere',
  marginBottom: 4,
});

export const space = style({ flex: 1 });
