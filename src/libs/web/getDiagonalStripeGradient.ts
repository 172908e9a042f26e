import { platform, userAgent } from './detect';

// Firefox on Windows loses stripes as thin as everybody else draws them.
const STRIPE_PERCENT = platform === 'win' && userAgent === 'firefox' ? 25 : 12.5;

/** A background that shows thin diagonal stripes when it repeats at a size of a few pixels. */
export const getDiagonalStripeGradient = (color: string, angle: number) => {
  const secondStripeEnd = 50 + STRIPE_PERCENT;
  return `linear-gradient(${angle}deg, ${color} ${STRIPE_PERCENT}%, transparent ${STRIPE_PERCENT}%, transparent 50%, ${color} 50%, ${color} ${secondStripeEnd}%, transparent ${secondStripeEnd}%, transparent)`;
};
