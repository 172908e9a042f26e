import { style } from '@vanilla-extract/css';
import { colors } from '../../theme';
import { COLOR_CHANGE } from '../../theme/pointedAt';

const HOVER = '#dce2eb';

const spread = {
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  justifyContent: 'space-between',
  boxSizing: 'border-box',
} as const;

// Words and buttons begin and end where the day's cards do.

export const row = style({ ...spread, height: 60, padding: '0 16px 0 7px' });

export const heading = style({ margin: 0, font: 'inherit' });

export const titleLine = style({
  display: 'flex',
  alignItems: 'center',
  height: 36,
  padding: '0 4px 0 8px',
  border: 0,
  borderRadius: 6,
  background: 'transparent',
  color: colors.dark,
  fontFamily: 'inherit',
  fontSize: 20,
  fontWeight: 600,
  lineHeight: '30px',
  letterSpacing: -0.3,
  cursor: 'pointer',
  transition: COLOR_CHANGE,
  ':hover': { background: HOVER },
  ':focus-visible': { outline: `2px solid ${colors.blue}` },
  // Icons bring some room of their own.
  selectors: { '&:not(:has(svg))': { paddingRight: 8 } },
});

export const lock = style({ display: 'flex', marginLeft: 4 });

export const tools = style({ display: 'flex', gap: 8 });

export const addButton = style({
  selectors: {
    '&&': {
      height: 26,
      padding: '0 9px',
      fontSize: 18,
      fontWeight: 500,
      lineHeight: '26px',
    },
  },
});

export const menuTrigger = style({
  display: 'grid',
  placeItems: 'center',
  boxSizing: 'border-box',
  width: 26,
  height: 26,
  border: `1px solid ${colors.cornflowerBlue}`,
  borderRadius: 5,
  transition: COLOR_CHANGE,
  selectors: { '&:hover, [aria-expanded="true"] &': { background: HOVER } },
});

export const hoursLine = style({
  ...spread,
  height: 30,
  padding: '0 16px 0 15px',
  color: colors.blueBayoux,
  fontSize: 13,
});

export const figure = style({ color: colors.dark, fontWeight: 700 });
