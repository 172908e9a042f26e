import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { colors } from '../../theme';

const MOVE = '0.3s ease-in-out';
const SOFT_INK = '#617798';

const oneLine = { overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' } as const;

export const hint = style({
  display: 'flex',
  alignItems: 'center',
  height: '100%',
  color: colors.blueBayoux,
  fontSize: 14,
  fontWeight: 500,
});

export const preview = recipe({
  base: { display: 'flex', minWidth: 0 },
  variants: {
    isExtended: {
      false: { alignItems: 'center', height: '100%', paddingLeft: 16 },
      true: {
        flexDirection: 'column',
        alignItems: 'flex-start',
        width: '100%',
        padding: '20px 16px 0',
      },
    },
  },
});

/** Opens the drawer for the keyboard; for the pointer the whole bar does. */
export const words = style({
  display: 'flex',
  // Of what doesn't fit in the first line, nothing is seen.
  flexWrap: 'wrap',
  gap: '0.28em',
  boxSizing: 'border-box',
  flex: 'none',
  // 194 px; larger text leaves the clock its place.
  width: 'calc(236px - 3em)',
  height: 20,
  overflow: 'clip',
  margin: '0 16px 0 12px',
  border: 0,
  padding: 0,
  background: 'none',
  color: SOFT_INK,
  fontFamily: 'inherit',
  fontSize: 14,
  fontWeight: 500,
  lineHeight: '20px',
  textAlign: 'left',
  cursor: 'pointer',
  selectors: { '&:focus-visible': { borderRadius: 2, outline: `2px solid ${colors.blue}` } },
});

export const title = style({ ...oneLine, color: colors.dark, fontWeight: 600 });

/** In what room the title leaves, unless that is too little for a letter and "…". */
export const source = style({ ...oneLine, flex: '1 1 2em' });

export const heading = style({
  ...oneLine,
  maxWidth: '100%',
  margin: '16px 0 0',
  color: colors.dark,
  fontSize: 20,
  fontWeight: 600,
  lineHeight: 28 / 20,
  letterSpacing: -0.3,
});

export const detail = style({
  ...oneLine,
  maxWidth: '100%',
  margin: '4px 0 0',
  color: colors.blueBayoux,
  fontSize: 13,
  lineHeight: 18 / 13,
});

export const sums = style({
  display: 'flex',
  flexWrap: 'wrap',
  columnGap: 14,
  margin: '8px 0 0',
  color: SOFT_INK,
  fontSize: 13,
  lineHeight: 18 / 13,
});

export const figure = style({
  color: colors.dark,
  fontVariantNumeric: 'tabular-nums',
  fontWeight: 700,
});

/** Glides between its places beside the words and beside the button. */
export const clock = recipe({
  base: {
    position: 'absolute',
    // Short of the drawer's edge, which high contrast shows.
    right: 10,
    paddingLeft: 8,
    // On its way back it uncovers the words behind it.
    background: colors.surface0,
    color: colors.dark,
    fontVariantNumeric: 'tabular-nums',
    pointerEvents: 'none',
    transition: `left ${MOVE}, top ${MOVE}, font-size ${MOVE}, line-height ${MOVE}`,
  },
  variants: {
    isExtended: {
      false: {
        top: 25,
        left: 'calc(302px - 3em)',
        fontSize: 14,
        fontWeight: 500,
        lineHeight: '20px',
      },
      true: {
        top: 19,
        left: 58,
        fontSize: 28,
        fontWeight: 600,
        lineHeight: '34px',
        letterSpacing: -0.2,
      },
    },
  },
});
