import { style } from '@vanilla-extract/css';

/** Out of sight, but not out of the keyboard's reach. */
export const hiddenFileInput = style({
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
});
