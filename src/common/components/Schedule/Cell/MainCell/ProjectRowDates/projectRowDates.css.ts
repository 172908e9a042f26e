/*
 * Styles for a project's dates, both those that stand at their day in a week and those that stick
 * to the edges of the view. The two kinds share their text style and the density variants, so a
 * label is as high in one as in the other.
 */
import { keyframes, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { legacyColors } from '@/libs/theme/legacyColors';
import { NARROW_SIDE_COLUMN_WIDTH, NARROW_WINDOW, SIDE_COLUMN_WIDTH } from '../../../styles/layout';
import {
  COMPACT_PROJECT_ROW_ENTITY_HEIGHT_PX,
  PROJECT_ROW_ENTITY_HEIGHT_PX,
} from '../../../Window/projectRowGeometry';

const { emphasisHigh: ink, stroke3: line } = legacyColors;

/** As high as the lane that the project's bars leave free. */
const density = {
  default: { minHeight: PROJECT_ROW_ENTITY_HEIGHT_PX },
  compact: { minHeight: COMPACT_PROJECT_ROW_ENTITY_HEIGHT_PX },
};

const dateText = { color: ink, fontSize: 12, fontWeight: 400, whiteSpace: 'nowrap' } as const;

/**
 * With no height, the strip takes no room above the rows; its content hangs out below it.
 */
export const sticky = style({ position: 'sticky', zIndex: 9999, width: 200, height: 0 });

// Beside the side column, which is narrower in a narrow window.
export const stickyLeft = style([
  sticky,
  {
    left: SIDE_COLUMN_WIDTH,
    '@media': { [NARROW_WINDOW]: { left: NARROW_SIDE_COLUMN_WIDTH } },
  },
]);

/**
 * Sticks with its left side at the right edge of the view, then moves back by its own width, so
 * that it ends at that edge.
 */
export const stickyRight = style([
  sticky,
  { left: '100%', display: 'flex', justifyContent: 'flex-end', transform: 'translateX(-100%)' },
]);

export const stickyInner = recipe({
  base: {
    display: 'inline-flex',
    alignItems: 'center',
    gap: 5,
    padding: '0 6px',
    backdropFilter: 'blur(15px)',
  },
  variants: { density },
});

/**
 * Without a closing frame, the animation runs to the element's own opacity and place.
 */
const slideIn = (from: number) =>
  keyframes({ from: { opacity: 0, transform: `translateX(${from}px)` } });

/**
 * The left label comes in from 10px further left; inside the right one the animation is swapped,
 * so that it comes from the right.
 */
export const stickyText = style({
  ...dateText,
  display: 'inline-block',
  animation: `${slideIn(-10)} 0.25s ease-out`,
  selectors: { [`${stickyRight} &`]: { animationName: slideIn(10) } },
  '@media': { '(prefers-reduced-motion: reduce)': { animation: 'none' } },
});

/**
 * An end label is placed by the right edge of the last day and pulled back by its own width, so it
 * ends there.
 */
export const nonStickyDate = recipe({
  base: {
    ...dateText,
    position: 'absolute',
    top: 0,
    boxSizing: 'border-box',
    display: 'flex',
    alignItems: 'center',
    minWidth: 60,
    padding: '0 6px',
  },
  variants: {
    density,
    position: {
      start: {},
      end: { justifyContent: 'flex-end', transform: 'translateX(-100%)' },
    },
  },
  defaultVariants: { density: 'default', position: 'start' },
});

export const border = style({
  position: 'absolute',
  top: 0,
  width: 1,
  height: '100%',
  background: line,
});

export const arrow = style({ borderRadius: 4 });
