import { keyframes, style } from '@vanilla-extract/css';

export const strip = style({
  position: 'relative',
  height: '100%',
  // A day that has the focus while the week glides in would scroll it.
  overflow: 'clip',
  userSelect: 'none',
});

export const band = style({
  position: 'absolute',
  top: 26,
  width: '100%',
  height: '80%',
  background: '#fff',
  // Only once the header around it has turned white, too.
  animation: `${keyframes({ from: { background: 'transparent' } })} 0.4s step-end`,
});

export const slidingBand = style({
  position: 'absolute',
  inset: 0,
});

export const weekRow = style({
  position: 'absolute',
  top: 0,
  boxSizing: 'border-box',
  height: '80%',
  borderBottom: '1px solid #cccccc',
  padding: '0 12px 12px',
});
