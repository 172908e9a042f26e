import { globalStyle, keyframes, style } from '@vanilla-extract/css';

export const box = style({
  position: 'absolute',
  inset: 0,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
});

globalStyle(`${box}.hidden`, { display: 'none' });

export const clock = style({
  width: 120,
  height: 120,
  selectors: { [`${box}.small &`]: { width: 60, height: 60 } },
});

/** The clock's hands go on by a quarter at a time. */
const tick = keyframes({
  '15%, 25%': { transform: 'rotate(90deg)' },
  '40%, 50%': { transform: 'rotate(180deg)' },
  '65%, 75%': { transform: 'rotate(270deg)' },
  '90%, to': { transform: 'rotate(360deg)' },
});

export const hands = style({
  transformOrigin: '14px 14px',
  // Still at first: a short wait isn't prolonged by drawing them.
  animation: `${tick} 2.4s cubic-bezier(0.3, 0.76, 0.27, 1) 0.5s infinite`,
});
