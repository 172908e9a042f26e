import { style } from '@vanilla-extract/css';
import { getDayHatch } from './dayHatch';

/** Covers the day's ground, but not the line before the day. */
export const baseLayer = style({ position: 'absolute', background: 'white' });

export const box = style({
  ...getDayHatch('#e6e6e6'),
  position: 'absolute',
  inset: 0,
  overflow: 'hidden',
  opacity: 1,
  '@media': { print: { background: '#f7f7f7' } },
});
