import { style } from '@vanilla-extract/css';

/** The lock before the words; larger than other icons, as it stands for the warning. */
export const lockedMessage = style({
  width: 20,
  height: 20,
  margin: '0 4px 0 -5px',
  verticalAlign: -4,
});
