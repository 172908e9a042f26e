import { createVar, style } from '@vanilla-extract/css';
import {
  DISABLED_ANIMATION,
  NARROW_SIDE_COLUMN_WIDTH,
  NARROW_WINDOW,
  SIDE_COLUMN_WIDTH,
} from '../../styles/layout';

const width = createVar();

/** Stands to the left of the row's weeks, and stays there however far they are scrolled. */
export const sideCellWrapper = style({
  vars: { [width]: `${SIDE_COLUMN_WIDTH}px` },
  position: 'sticky',
  left: 0,
  zIndex: 10,
  width,
  marginLeft: `calc(-1 * ${width})`,
  background: 'white',
  transition: 'height 0.25s ease',
  selectors: { [`.${DISABLED_ANIMATION} &`]: { transition: 'none' } },
  '@media': {
    [NARROW_WINDOW]: { vars: { [width]: `${NARROW_SIDE_COLUMN_WIDTH}px` } },
    // On the screen it goes down to the grid's foot.
    print: { height: '100% !important' },
  },
});
