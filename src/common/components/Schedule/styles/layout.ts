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
export const inSingleUserSchedule = '#schedule-container.single-user-schedule &';
export const inLogTimeView = '#schedule-container.log-time-view &';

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
