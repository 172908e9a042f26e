import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { NARROW_WINDOW } from '../../styles/layout';
import { card, line } from './card.css';

const narrowText = {
  boxSizing: 'border-box',
  paddingLeft: 10,
  fontSize: 13,
  lineHeight: '18px',
} as const;
const narrowName = { ...narrowText, maxWidth: 'calc(100% - 10px)' };

/** Beside the name there is room for the menu's button. */
const nameWidth = 'calc(100% - 30px)';

export const projectCard = style([
  card,
  {
    padding: '13px 0 0 20px',
    color: '#242C39',
    fontWeight: 500,
    selectors: { '&[data-interactive="true"]': { cursor: 'pointer' } },
    '@media': { [NARROW_WINDOW]: { padding: '7px 0 0' } },
  },
]);

export const nameLine = style({ position: 'relative', display: 'flex', alignItems: 'center' });

export const projectName = recipe({
  base: [
    line,
    { maxWidth: nameWidth, lineHeight: '20px', '@media': { [NARROW_WINDOW]: narrowName } },
  ],
  variants: { density: { default: { fontSize: 16 }, compact: { fontSize: 14 } } },
});

export const clientName = style([
  line,
  {
    maxWidth: nameWidth,
    marginTop: 2,
    color: '#344765',
    fontSize: 13,
    lineHeight: '16px',
    '@media': { [NARROW_WINDOW]: narrowName },
  },
]);

export const budgetLine = recipe({
  base: [
    line,
    {
      marginTop: 2,
      color: '#344765',
      lineHeight: '16px',
      '@media': { [NARROW_WINDOW]: narrowText },
    },
  ],
  variants: {
    density: { default: { fontSize: 13 }, compact: { fontSize: 12 } },
    isOverBudget: { true: { color: '#e62768' } },
  },
});

export const draftMark = style({
  position: 'absolute',
  top: 12,
  right: 8,
  // Where the names are that short, it would lie on them.
  '@media': { [NARROW_WINDOW]: { top: 'auto', bottom: 2 } },
});
