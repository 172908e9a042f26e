import { globalStyle, style } from '@vanilla-extract/css';

export const container = style({
  position: 'absolute',
  width: '100vw',
  height: '100vh',
  overflow: 'hidden',
  boxSizing: 'border-box',
  cursor: 'auto',
  WebkitFontSmoothing: 'antialiased',
  MozOsxFontSmoothing: 'grayscale',
  '@media': { print: { position: 'relative' } },
});

globalStyle(`${container} div`, { boxSizing: 'border-box' });

export const dragging = style({ cursor: 'grabbing' });
