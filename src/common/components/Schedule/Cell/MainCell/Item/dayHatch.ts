import { getDiagonalStripeGradient } from '@/libs/web/getDiagonalStripeGradient';

/** Fine stripes over the whole of a day. */
export const getDayHatch = (color: string) => ({
  backgroundImage: getDiagonalStripeGradient(color, -45),
  backgroundSize: '5px 5px',
});
