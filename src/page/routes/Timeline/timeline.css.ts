/*
 * Lays out a centred column that grows to fill its flex parent, and a fixed-width stack of
 * buttons.
 */
import { style } from '@vanilla-extract/css';
import { space } from '../../theme';

export const column = style({
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: space.m,
});

export const buttons = style({
  display: 'flex',
  flexDirection: 'column',
  gap: space.xs,
  width: 200,
  marginTop: space.m,
});
