/*
 * Paints a grey pill with a light band that sweeps across it without end.
 */
import { keyframes, style } from '@vanilla-extract/css';

/**
 * The percentages refer to the band's own width, which is the pill's: it starts just left of it
 * and ends just right.
 */
const shimmer = keyframes({
  from: { transform: 'translateX(-100%)' },
  to: { transform: 'translateX(100%)' },
});

/**
 * Hiding the overflow keeps the band unseen beyond the edges.
 */
export const skeletonRectangle = style({
  position: 'relative',
  display: 'flex',
  boxSizing: 'border-box',
  width: '100%',
  height: 28,
  overflow: 'hidden',
  borderRadius: 999,
  background: 'rgba(0, 0, 0, 0.08)',
  '::after': {
    content: '',
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    background:
      'linear-gradient(90deg, transparent 0%, rgba(255, 255, 255, 0.45) 50%, transparent 100%)',
    animation: `${shimmer} 1.25s linear infinite`,
  },
});
