/*
 * Lays out the head of a person's row as a grid of two columns: the name and, beside it, the
 * insight, with details and tags below across the full width. The avatar lies outside the grid, in
 * the padding on the left. In a narrow window the texts disappear, and the insight is hidden or
 * moved under the avatar, depending on isCompact.
 */
import { createVar, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Label13, Label14, Label16 } from '@/ui/deprecated/Kestova/Typography';
import { NARROW_WINDOW } from '../../styles/layout';
import { line } from './card.css';

/**
 * Set by the isMuted variant of personHead and read by the texts, which therefore have to be
 * rendered inside it.
 */
const nameColor = createVar();
const detailColor = createVar();

/** In pixels from the left: the avatar, and to its right all texts. */
const CONTENT_LEFT = 16;
/**
 * 16 + 43 = 59 pixels, used as the grid's left padding.
 */
const TEXT_LEFT = CONTENT_LEFT + 43;

const hiddenWhenNarrow = { '@media': { [NARROW_WINDOW]: { display: 'none' } } };
const wholeWidth = { gridColumn: '1 / -1' };

/** The insight stands beside the name, which leaves it as much room as it takes. */
export const personHead = recipe({
  base: {
    display: 'grid',
    gridTemplateColumns: 'minmax(0, 1fr) auto',
    gridAutoRows: 'max-content',
    alignContent: 'start',
    overflow: 'clip',
    overflowClipMargin: 1,
    paddingLeft: TEXT_LEFT,
  },
  variants: {
    isCompact: { true: { paddingTop: 4 }, false: { paddingTop: 12 } },
    isMuted: {
      true: { vars: { [nameColor]: '#8290AA', [detailColor]: '#8290AA' } },
      false: { vars: { [nameColor]: '#242C39', [detailColor]: '#344765' } },
    },
    isInteractive: { true: { cursor: 'pointer' }, false: { cursor: 'default' } },
  },
});

/**
 * Placed against the nearest positioned ancestor, as personHead sets no position itself.
 */
export const avatar = recipe({
  base: {
    position: 'absolute',
    left: CONTENT_LEFT,
    '@media': { [NARROW_WINDOW]: { top: 10, left: 21 } },
  },
  variants: { isCompact: { true: { top: 6 }, false: { top: 12 } } },
});

/**
 * The zero minimum lets the line become narrower than the name, so that a long name is cut off and
 * the insight keeps its width.
 */
export const nameLine = style({
  ...hiddenWhenNarrow,
  display: 'flex',
  alignItems: 'center',
  minWidth: 0,
});

export const personName = recipe({
  base: [line, { color: nameColor }],
  variants: {
    isCompact: {
      true: { ...Label14.VE_M500, lineHeight: '16px' },
      false: Label16.VE_M500,
    },
  },
});

/**
 * In both sizes the label's font is spread first, since the line height, and the font size when
 * compact, have to override it.
 */
export const detail = recipe({
  base: [line, { ...hiddenWhenNarrow, ...wholeWidth, paddingRight: 10, color: detailColor }],
  variants: {
    isCompact: {
      true: { ...Label13.VE_R400, fontSize: 10, lineHeight: '12px' },
      false: { ...Label13.VE_R400, lineHeight: '16px' },
    },
    kind: { job: { marginTop: 1 }, department: { marginTop: 2 } },
  },
});

export const tagLine = recipe({
  base: { ...hiddenWhenNarrow, ...wholeWidth },
  variants: { isCompact: { true: { marginTop: 1 }, false: { marginTop: 4 } } },
});

/** Takes no height, so that the name's line stays as it is. */
export const insightArea = recipe({
  base: {
    gridRow: 1,
    gridColumn: 2,
    height: 0,
    marginRight: 10,
    marginLeft: 4,
  },
  variants: {
    isCompact: {
      true: { marginTop: -1, '@media': { [NARROW_WINDOW]: { display: 'none' } } },
      false: {
        marginTop: -4,
        '@media': {
          [NARROW_WINDOW]: {
            position: 'absolute',
            // Else it would be placed in its field of the grid.
            gridArea: 'auto',
            right: 0,
            bottom: 40,
            left: 0,
            display: 'flex',
            alignItems: 'start',
            justifyContent: 'center',
            margin: 0,
          },
        },
      },
    },
  },
});
