import { css } from 'styled-components';

export const SIDE_COLUMN_WIDTH = 260;
export const NARROW_SIDE_COLUMN_WIDTH = 64;
export const HEADER_HEIGHT = 53;
export const ROW_TRANSITION = 'height 0.25s ease, transform 0.25s ease';

/** The class of an element inside which nothing glides. */
export const DISABLED_ANIMATION = 'scrollWrapperDisableAnimation';

/** Where the side column shrinks to the width of a face. */
export const NARROW_WINDOW = 'screen and (max-width: 1010px)';
export const inNarrowWindow = `@media ${NARROW_WINDOW}`;
/** One person's weeks, or a single day of theirs in a small window. */
export const inSingleUserSchedule =
  '#schedule-container:is(.single-user-schedule, .single-day-schedule) &';
export const inLogTimeView = '#schedule-container.log-time-view &';
/** While the pointer moves an item or one of its edges. */
export const duringGesture = '#schedule-container:is(.is-dragging, .is-resizing) &';

/** How far the weeks are scrolled, and how wide their part in sight is; set while the page is printed. */
export const PRINTED_SCROLL = '--printed-scroll';
export const PRINTED_WIDTH = '--printed-width';

/** Paper can't be scrolled: there the weeks themselves are moved, and what is sticky stays put. */
export const shiftOnPaper = { marginLeft: `calc(-1 * var(${PRINTED_SCROLL}, 0px))` };

/** Rules for the width of the side column, which the schedule of a single person lacks. */
export const besideSideColumn = (write: (width: number) => string) => css`
  ${write(SIDE_COLUMN_WIDTH)}
  ${inNarrowWindow} {
    ${write(NARROW_SIDE_COLUMN_WIDTH)}
  }
  ${inSingleUserSchedule} {
    ${write(0)}
  }
`;

/** Keeps a piece's own settings from becoming attributes of its element. */
export const ownProps = (...names: string[]) => ({
  shouldForwardProp: (name: string) => !names.includes(name),
});
