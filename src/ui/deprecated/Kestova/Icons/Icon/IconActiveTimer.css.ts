import { keyframes, style } from '@vanilla-extract/css';

const second = keyframes({ to: { transform: 'rotate(360deg)' } });

/** The hand turns about its lower end, a step each second. */
export const pathSeconds = style({
  transformBox: 'fill-box',
  transformOrigin: 'bottom center',
  animation: `${second} 60s steps(60, end) infinite`,
});
