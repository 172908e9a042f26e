import { keyframes, style } from '@vanilla-extract/css';

const getShadow = (size: number) => `0 ${size}px ${2 * size}px 0 rgba(0, 0, 0, 0.18)`;

export const SHADOW = getShadow(8);

export const dragItemWrapper = style({
  position: 'absolute',
  zIndex: -1,
  opacity: 0,
  // What lies below goes on hearing of the pointer.
  pointerEvents: 'none',
  transform: 'translate3d(0, 0, 0)',
});

const lift = keyframes({ from: { opacity: 1, boxShadow: getShadow(1) } });

/** Beside the inline values that it ends at. */
export const lifted = style({ animation: `${lift} 120ms linear` });
