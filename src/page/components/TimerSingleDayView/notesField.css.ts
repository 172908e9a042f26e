import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { VE_FOCUS_OUTLINE } from '@/ui/deprecated/Kestova/Focus';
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

const belowBox = { position: 'absolute', zIndex: 2, top: 'calc(100% + 4px)' } as const;

export const buttons = style({ ...belowBox, right: -2, display: 'flex', gap: 4 });

export const button = style({
  display: 'grid',
  placeItems: 'center',
  width: 24,
  height: 24,
  border: 0,
  borderRadius: 4,
  padding: 0,
  background: colors.surface0,
  boxShadow: SHADOW,
  cursor: 'pointer',
  selectors: {
    '&:hover': { background: '#f3f2f5' },
    '&:focus-visible': { ...VE_FOCUS_OUTLINE, outline: 'none' },
  },
});

export const failure = style({
  ...belowBox,
  boxShadow: SHADOW,
  left: 0,
  borderRadius: 4,
  padding: '3px 8px',
  background: colors.surface0,
  color: colors.darkRed,
  fontSize: 12,
  lineHeight: '18px',
});
