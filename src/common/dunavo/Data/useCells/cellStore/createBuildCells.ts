import { config } from '@/libs/config/config';
import type { Cell, CellKey, RowId } from '../../../types/cell';
import type {
  BuildOptions,
  CellBuilder,
  CellHelpers,
  CellStore,
  EngineProps,
} from '../../../types/engine';
import { now } from '../../../util/now';
import type { RecordLengths } from '../calendar/createRecordLengths';
import {
  getCellKeyColIdx,
  getCellKeyRowId,
  getProjectId,
  isLogTimeRow,
  isPersonRow,
  isProjectRow,
  isTopRow,
  toCellKey,
} from '../keys/cellKeys';
import { getBoundaryCol } from '../keys/getBoundaryCol';
import { getHolidayKey } from '../keys/getHolidayKey';

type Inputs = Pick<EngineProps, 'bimaps' | 'rowMetas' | 'numVisibleWeeks'>;

type Operations = {
  /** Fills a new cell. */
  buildCell: (cells: CellStore, key: CellKey, options: BuildOptions) => Cell;
  calcHeight: CellHelpers['calcHeight'];
  calcWorkDays: (rowId: RowId, cell: Cell) => void;
  updateLengths: RecordLengths['updateLengths'];
};

/** The slots of a project's row hold for all of its weeks, so that its cells change together. */
const addWholeProjectRows = (cells: CellStore, keys: Set<CellKey>) => {
  const rowIds = new Set<RowId>();
  for (const key of keys) if (isProjectRow(key)) rowIds.add(getCellKeyRowId(key));
  if (rowIds.size === 0) return;
  for (const key of cells._getCellKeys()) if (rowIds.has(getCellKeyRowId(key))) keys.add(key);
  for (const rowId of rowIds) delete cells._projectRowSortData[getProjectId(rowId)];
};

const hasInsights = ({ dataTypesAffected }: BuildOptions) =>
  dataTypesAffected?.task || dataTypesAffected?.timeoff || dataTypesAffected?.loggedTime;

/** `buildCells` builds cells anew, at once or when they are next read. */
export const createBuildCells = (
  { bimaps, rowMetas, numVisibleWeeks }: Inputs,
  { buildCell, calcHeight, calcWorkDays, updateLengths }: Operations,
): Pick<CellHelpers, 'buildCells' | 'cellBuilder'> => {
  /** Once for each block of a row. */
  const updateHeights = (cells: CellStore, keys: Iterable<CellKey>) => {
    const blocks = new Set<CellKey>();
    for (const key of keys) {
      const column = getBoundaryCol(getCellKeyColIdx(key), numVisibleWeeks);
      if (!isTopRow(key)) blocks.add(toCellKey(getCellKeyRowId(key), column));
    }
    for (const block of blocks) {
      calcHeight(cells, getCellKeyRowId(block), getCellKeyColIdx(block));
    }
  };

  const prepare = (key: CellKey): Cell => {
    const rowId = getCellKeyRowId(key);
    const cell: Cell = {
      colIdx: getCellKeyColIdx(key),
      rowId,
      items: [],
      dependsOnCols: [],
      height: 0,
      workDays: [],
    };
    if (isPersonRow(rowId) || isLogTimeRow(rowId)) calcWorkDays(rowId, cell);
    return cell;
  };

  const build = (cells: CellStore, cell: Cell, key: CellKey, options: BuildOptions) => {
    cells._setCell(key, cell);
    // The viewer may not see everybody; the rows of the others stay empty.
    if (!isPersonRow(cell.rowId) || rowMetas.get(cell.rowId)) buildCell(cells, key, options);
  };

  const cellBuilder: CellBuilder = {
    hasRecords: (key) =>
      Object.values(bimaps).some((bimap) => bimap.getRev(key).length > 0) ||
      bimaps.holiday.getRev(getHolidayKey(key)).length > 0,
    prepare,
    build(cells, cell, key) {
      build(cells, cell, key, {});
      updateHeights(cells, [key]);
    },
  };

  return {
    cellBuilder,
    buildCells(cells, keys, options = {}) {
      cells._lastUpdatedAt = now();
      const affectedKeys = new Set(keys);
      addWholeProjectRows(cells, affectedKeys);
      for (const key of affectedKeys) cells._markAsStale(key);
      updateLengths(cells, affectedKeys);
      if (!options.lazyProcessing || config.isMobileApp) {
        for (const key of affectedKeys) build(cells, prepare(key), key, options);
        updateHeights(cells, affectedKeys);
      }
      if (hasInsights(options) && [...affectedKeys].some((key) => !isTopRow(key))) {
        cells._lastUpdatedInsightsSourceAt = now();
      }
    },
  };
};
