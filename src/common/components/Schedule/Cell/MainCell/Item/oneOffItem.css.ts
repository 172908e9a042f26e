import { style } from '@vanilla-extract/css';
import { getDayHatch } from './dayHatch';

export const box = style({
  ...getDayHatch('rgba(255, 0, 0, 0.3)'),
  position: 'absolute',
  overflow: 'hidden',
  // Above the other markers of the day.
  zIndex: 1,
  opacity: 1,
});
