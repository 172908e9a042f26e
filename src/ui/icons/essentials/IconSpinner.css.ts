import { keyframes, style } from '@vanilla-extract/css';

const turn = keyframes({
  from: { transform: 'rotate(0deg)' },
  to: { transform: 'rotate(360deg)' },
});

export const animated = style({ animation: `${turn} 0.6s linear infinite` });
