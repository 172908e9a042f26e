import { getDiagonalStripeGradient } from '@/libs/web/getDiagonalStripeGradient';

/** Fine stripes over the whole of a day. */
export const getDayHatch = (color: string) => ({
  backgroundImage: getDiagonalStripeGradient(color, -45),
  backgroundSize: '5px 5px',
});

/** A day on which nobody is expected to work, whatever the reason. */
export const freeDay = {
  ...getDayHatch('#e6e6e6'),
  position: 'absolute',
  overflow: 'hidden',
  opacity: 1,
  '@media': { print: { background: '#f7f7f7' } },
} as const;
