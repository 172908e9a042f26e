/*
 * Lays segments out in a row that fills its parent.
 */
import { style } from '@vanilla-extract/css';

export const container = style({
  display: 'flex',
  width: '100%',
  height: '100%',
  margin: '0 auto',
});

export const bar = style({
  position: 'relative',
  boxSizing: 'border-box',
  flexGrow: 0,
  flexShrink: 1,
  minWidth: 0,
  height: '100%',
});

/**
 * Stands just outside the left edge of its segment, over the neighbour.
 */
export const verticalDivider = style({
  position: 'absolute',
  right: '100%',
  bottom: 0,
  width: 2,
  height: '100%',
});
