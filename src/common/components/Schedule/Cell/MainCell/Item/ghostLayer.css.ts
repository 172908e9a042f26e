/*
 * Styles a striped box that fills its positioned parent, with corners rounded by the item's mixin.
 * In print, a thin border replaces the stripes.
 */
import { style } from '@vanilla-extract/css';
import { getDiagonalStripeGradient } from '@/libs/web/getDiagonalStripeGradient';
import { boxRoundedBordersMixin } from './item.css';

export const ghostBox = style([
  boxRoundedBordersMixin,
  {
    position: 'absolute',
    inset: 0,
    overflow: 'hidden',
    zIndex: 2,
    backgroundImage: getDiagonalStripeGradient('#e6e6e6', 45),
    backgroundSize: '7px 7px',
    transition: 'opacity 0.12s ease',
    '@media': { print: { backgroundImage: 'none', border: '1px solid rgba(0, 0, 0, 0.2)' } },
  },
]);
