import { style } from '@vanilla-extract/css';

/** Every card of the side column: as high as its row, with the row's upper line drawn on. */
export const card = style({
  position: 'relative',
  boxSizing: 'border-box',
  width: '100%',
  background: 'white',
  boxShadow: '0 -1px 0 #EDEBF0',
});

/** In the project's colour, from the row's upper line on. */
export const stripe = style({ position: 'absolute', top: -1, bottom: 0, left: 0, width: 4 });

/** Shows up with the pointer or the keyboard on the card. */
export const shownOnHover = {
  opacity: 0,
  selectors: { [`${card}:hover &, &:focus-visible`]: { opacity: 1 } },
};

export const line = style({
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
});
