import { style } from '@vanilla-extract/css';
import { colors } from '../theme';

export const panel = style({
  position: 'absolute',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  // Safe: the top of a panel in a small box can still be scrolled to.
  justifyContent: 'safe center',
  overflowY: 'auto',
  background: colors.surface0,
});

export const illustration = style({ width: 264, flex: 'none' });

export const words = style({
  display: 'flex',
  flexDirection: 'column',
  gap: 8,
  width: 239,
  marginTop: 20,
});

export const buttons = style({
  display: 'flex',
  flexDirection: 'column',
  gap: 8,
  width: 288,
  marginTop: 56,
});
