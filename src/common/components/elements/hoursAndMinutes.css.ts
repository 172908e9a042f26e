import { style } from '@vanilla-extract/css';

/** Hidden in the first half of each second; the page's own sheet has the keyframes. */
export const blinking = style({
  animation: 'blinker 1s step-start infinite',
  // A hidden page says so.
  selectors: { '[data-resting] &': { animation: 'none' } },
});
