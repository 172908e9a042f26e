import { style } from '@vanilla-extract/css';
import { colors } from '../../theme';
import { COLOR_CHANGE, pointedAt } from '../../theme/pointedAt';

export const weekNav = style({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  height: 22,
  margin: '0 4px 4px',
  color: colors.dark,
  fontSize: 13,
  fontWeight: 500,
});

/** Easier to hit than its icon, which stands 16 px from the window's edge. */
export const arrow = style({
  display: 'flex',
  alignItems: 'center',
  border: 0,
  borderRadius: 5,
  padding: '4px 12px',
  background: 'none',
  cursor: 'pointer',
  transition: COLOR_CHANGE,
  ...pointedAt,
  selectors: { '&:focus-visible': { outline: `2px solid ${colors.blue}`, outlineOffset: -2 } },
});

export const arrowIcon = style({ transform: 'scale(0.8)' });
