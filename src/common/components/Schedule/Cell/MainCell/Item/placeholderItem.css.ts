import { style } from '@vanilla-extract/css';
import { boxRoundedBordersMixin } from './item.css';

export const placeHolderItemBox = style([
  boxRoundedBordersMixin,
  {
    boxSizing: 'border-box',
    position: 'absolute',
    overflow: 'hidden',
    zIndex: 2,
    border: '1px solid #abc8ff',
    background: '#c4d8fd',
    opacity: 0.5,
    fontSize: 8,
  },
]);
