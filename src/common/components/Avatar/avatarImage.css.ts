import { style } from '@vanilla-extract/css';

export const statusMark = style({
  position: 'absolute',
  right: 0,
  bottom: 1,
  zIndex: 2,
  display: 'flex',
  alignItems: 'flex-end',
  justifyContent: 'flex-end',
});

/** Shares the mark's right angle, so that the ground shows along its slanted edge alone. */
export const statusColorMark = style({ position: 'absolute' });
