/*
 * Lays out the callout's full-width action row, unpadded above.
 */
import { recipe } from '@vanilla-extract/recipes';

export const actionBar = recipe({
  base: {
    boxSizing: 'border-box',
    display: 'flex',
    alignSelf: 'flex-end',
    width: '100%',
    padding: '0 24px 24px',
  },
});
