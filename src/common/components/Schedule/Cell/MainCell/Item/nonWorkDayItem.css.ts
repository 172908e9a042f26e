import { style } from '@vanilla-extract/css';
import { getDayHatch } from './dayHatch';

export const box = style({
  ...getDayHatch('#e6e6e6'),
  position: 'absolute',
  overflow: 'hidden',
  zIndex: 0,
  opacity: 1,
  '@media': { print: { background: '#f7f7f7' } },
});
