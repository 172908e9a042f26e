/*
 * Styles the row of the grid, the gap under a dragged row and the shadow beside the side column.
 * The row and the gap set no top or height of their own, so these come from whoever renders them.
 */
import styled, { css } from 'styled-components';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import { type GridDays, getGridBackground, getWeekBackground } from './gridBackground';
import { besideSideColumn, ownProps, ROW_TRANSITION } from './layout';

/**
 * Each name here is also listed in `ownProps` below; one left out there would be passed on to the
 * element.
 */
type RowGroupProps = GridDays & {
  /**
   * For a project the 1px top border is added to the given height; for other rows it is part of
   * it.
   */
  rowType: ScheduleRow['type'];
  darkBackground?: boolean;
  isDragging?: boolean;
  isAnyRowDragging?: boolean;
};

/**
 * `getWeekBackground` is passed uncalled: styled-components calls it with the row's props. For day
 * widths that have pictures the gradient below is undefined, so it doesn't override the picture.
 */
const draggedRow = css<GridDays>`
  box-shadow: 0 6px 16px rgba(36, 44, 57, 0.24);
  ${getWeekBackground}
  ${({ dayWidth }) => getGridBackground(dayWidth)}
`;

/** One row of the grid, with its head and its cells. */
export const RowGroup = styled.div.withConfig(
  ownProps('rowType', 'darkBackground', 'isDragging', 'isAnyRowDragging', 'dayWidth', 'numDays'),
)<RowGroupProps>`
  position: absolute;
  left: 0;
  box-sizing: ${({ rowType }) => (rowType === 'project' ? 'content-box' : 'border-box')};
  width: 100%;
  border-top: 1px solid ${({ theme }) => theme.stroke1};
  transition: ${ROW_TRANSITION};
  ${({ isAnyRowDragging, theme }) =>
    isAnyRowDragging && `border-bottom: 1px solid ${theme.stroke1};`}
  ${({ isDragging }) => isDragging && draggedRow}

  @media print {
    position: relative;
    width: 100% !important;
    transform: none !important;
    transition: none;
    break-inside: avoid;
  }
`;

/** The gap that a dragged row leaves. */
export const PlaceholderRow = styled.div`
  position: absolute;
  left: 0;
  z-index: 0;
  background: ${({ theme }) => theme.lightGrey};
  opacity: 1;
`;

/** Falls from the side column on the cells beside it. */
export const SideCellShadowLayer = styled.div`
  position: absolute;
  top: 0;
  z-index: 1;
  width: 12px;
  height: 100%;
  background: linear-gradient(to right, rgba(36, 44, 57, 0.08), transparent);
  transition: ${ROW_TRANSITION};
  pointer-events: none;
  ${besideSideColumn((width) => `left: ${width}px;`)}
`;
