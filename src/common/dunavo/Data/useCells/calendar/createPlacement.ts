/*
 * Turns dates into horizontal positions within a cell, and cell heights into row heights.
 * calcHeight takes the tallest cell in a block of visible weeks, stores it under the block's first
 * column and announces it only on a change.
 */
import type { BuilderFunctions, CellHelpers, EngineProps } from '../../../types/engine';
import { now } from '../../../util/now';
import { toCellKey } from '../keys/cellKeys';
import { overlaps } from './spans';

type Inputs = Pick<EngineProps, 'dates' | 'numVisibleWeeks'>;

type Placement = Pick<BuilderFunctions, 'getHorizontalDimensions'> &
  Pick<CellHelpers, 'calcHeight' | 'getOverlappingItems'>;

/** Where items stand within their cell, and how high the rows become. */
export const createPlacement = ({ dates, numVisibleWeeks }: Inputs): Placement => ({
  // In days from the cell's first, cut off at both edges. In a cell of days 70 to 76, an item from
  // 68 to 72 gets x 0 and w 3, and one from 74 to 80 gets x 4 and w 3.
  getHorizontalDimensions({ start_date, end_date }, firstCellDay, lastCellDay) {
    const start = dates.toNum(start_date ?? '');
    const end = end_date ? dates.toNum(end_date) : start;
    const x = Math.max(start - firstCellDay, 0);
    return { x, w: Math.min(end, lastCellDay) - firstCellDay - x + 1 };
  },

  calcHeight(cells, rowId, boundaryCol) {
    let maxHeight = 0;
    for (let colIdx = boundaryCol; colIdx < boundaryCol + numVisibleWeeks; colIdx += 1) {
      // As it stands, so that a height builds no cell.
      const cell = cells._getCell(toCellKey(rowId, colIdx), false);
      maxHeight = Math.max(maxHeight, cell?.height ?? 0);
    }
    cells._heights[rowId] ??= {};
    const blocks = cells._heights[rowId];
    // Without this return, each unchanged measurement would notify the listeners again.
    if (blocks[boundaryCol]?.maxHeight === maxHeight) return;
    blocks[boundaryCol] = { maxHeight };
    cells._heightsUpdatedAt = now();
    cells._emitHeightsUpdate(cells._heightsUpdatedAt);
  },

  // The filter makes a new array, so sorting by y leaves the order of the cell's own items alone.
  getOverlappingItems: (cell, item) =>
    (cell?.items ?? [])
      .filter((each) => !each.isPlaceholder && overlaps(each, item))
      .sort((a, b) => (a.y ?? 0) - (b.y ?? 0)),
});
