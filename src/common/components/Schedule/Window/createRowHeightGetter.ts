import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { HeightTable } from '@/common/dunavo/types/engine';
import { getProjectRowHeight } from './projectRowGeometry';

/** In hours for people, in lanes for projects. */
export const MIN_ROW_HEIGHTS = { project: 2, person: 8 } as const;

/** The band of the time range, at the foot of the header row. */
export const TIME_RANGE_HEIGHT_PX = 24;

/** Rows fill the view of a single person, below its header. */
const SINGLE_USER_HEADER_HEIGHT = 53;

export type RowHeightInputs = {
  /** First week column of the block that holds the first visible one. */
  boundaryCol: number;
  cellsHeights: HeightTable;
  /** The scroll container's top in the window. */
  containerY: number;
  hourHeight: number;
  /** Week columns of a block. */
  numVisibleWeeks: number;
  scrollbarSize?: number;
  singleUserView: boolean;
};

type HeightRow = Pick<ScheduleRow, 'id' | 'type'>;

/** Heights are in pixels, and hold for what can be seen and the blocks beside it. */
export const createRowHeightGetter = (inputs: RowHeightInputs) => {
  const { boundaryCol, cellsHeights, hourHeight, numVisibleWeeks } = inputs;
  const blockStarts = [boundaryCol - numVisibleWeeks, boundaryCol, boundaryCol + numVisibleWeeks];
  const padding = Math.floor(hourHeight * 1.5);

  return ({ id, type }: HeightRow): number => {
    const minRowSize = MIN_ROW_HEIGHTS[type];
    const blocks = cellsHeights[id];
    let maxCellSize: number = minRowSize;
    // Of thousands of rows, most have no heights yet.
    if (blocks) {
      for (const column of blockStarts) {
        maxCellSize = Math.max(maxCellSize, blocks[column]?.maxHeight ?? 0);
      }
    }
    const height = Math.ceil(maxCellSize * hourHeight) + padding;

    if (inputs.singleUserView) {
      const viewHeight = window.innerHeight - inputs.containerY - SINGLE_USER_HEADER_HEIGHT;
      return Math.max(height, viewHeight - (inputs.scrollbarSize ?? 0));
    }
    return type === 'project'
      ? getProjectRowHeight({ hourHeight, maxCellSize, minRowSize })
      : height;
  };
};
