import type { Cell, CellKey, RowId } from '../../../types/cell';
import type {
  BuildOptions,
  CellBuilder,
  CellHelpers,
  CellStore,
  EngineProps,
} from '../../../types/engine';
import {
  getCellKeyColIdx,
  getCellKeyRowId,
  isLogTimeRow,
  isPersonRow,
  isTopRow,
  toCellKey,
} from '../keys/cellKeys';
import { getBoundaryCol } from '../keys/getBoundaryCol';
import { getHolidayIds } from '../keys/holidayIds';

export type BuilderInputs = Pick<EngineProps, 'bimaps' | 'rowMetas' | 'numVisibleWeeks'>;

export type BuilderOperations = {
  /** Fills the new cell that stands under the key. */
  buildCell: (cells: CellStore, key: CellKey, options: BuildOptions) => Cell;
  calcHeight: CellHelpers['calcHeight'];
  calcWorkDays: (rowId: RowId, cell: Cell) => void;
};

const isPersonal = (key: CellKey) => isPersonRow(key) || isLogTimeRow(key);

export const createCellBuilder = (
  { bimaps, rowMetas, numVisibleWeeks }: BuilderInputs,
  { buildCell, calcHeight, calcWorkDays }: BuilderOperations,
): CellBuilder => {
  /** The cells that begin the blocks whose heights wait for the end of a build. */
  let waitingBlocks: Set<CellKey> | undefined;

  const updateHeight = (cells: CellStore, key: CellKey) => {
    if (isTopRow(key)) return;
    const rowId = getCellKeyRowId(key);
    const boundaryCol = getBoundaryCol(getCellKeyColIdx(key), numVisibleWeeks);
    if (waitingBlocks) waitingBlocks.add(toCellKey(rowId, boundaryCol));
    else calcHeight(cells, rowId, boundaryCol);
  };

  const builder: CellBuilder = {
    numVisibleWeeks,

    linkTasks(key) {
      if (isPersonal(key)) bimaps.task.waiting?.linkValue(key);
    },

    hasHolidays: (key) => isPersonal(key) && getHolidayIds(bimaps, key).length > 0,

    mark(cells, key, options = {}) {
      const rowId = getCellKeyRowId(key);
      const colIdx = getCellKeyColIdx(key);
      const cell: Cell = { colIdx, rowId, items: [], dependsOnCols: [], height: 0, workDays: [] };
      // The viewer may not see everybody; the rows of the others stay empty.
      if (isPersonRow(key) && !rowMetas.get(rowId)) {
        cells[key] = cell;
        return;
      }
      // Otherwise whoever reads the cell links them.
      if (!options.lazyProcessing) builder.linkTasks(key);
      if (isPersonal(key)) calcWorkDays(rowId, cell);
      // By the time that somebody reads the cell, the view may be another one.
      const rebuild = () => (cells._builder ?? builder).build(cells, key, cell, options);
      cells._markAsStale(key, rebuild, cell.workDays);
    },

    build(cells, key, cell, options) {
      cells[key] = cell;
      buildCell(cells, key, options);
      updateHeight(cells, key);
    },

    buildMarked(cells, keys) {
      waitingBlocks = new Set();
      try {
        for (const key of keys) {
          cells._getCell(key);
          updateHeight(cells, key);
        }
      } finally {
        const blocks = waitingBlocks;
        waitingBlocks = undefined;
        for (const block of blocks) updateHeight(cells, block);
      }
    },
  };
  return builder;
};
