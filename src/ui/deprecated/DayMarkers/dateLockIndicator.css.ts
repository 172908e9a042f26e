import { globalStyle, style } from '@vanilla-extract/css';

export const dayLock = style({
  position: 'absolute',
  bottom: 0,
  left: 'calc(50% - 4px)',
  // Else the words' line height would lift it.
  display: 'flex',
});

globalStyle(`${dayLock} svg`, { width: 9, height: 9 });
