import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellKey } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { VisibleRange } from './useWindowRanges';

export type WindowColumn = { colIdx: number; cellKey: CellKey };
export type WindowRow = { rowIdx: number; columns: WindowColumn[]; isDragged: boolean };

type WindowRowsInputs = VisibleRange & {
  cells: CellStore;
  rows: readonly ScheduleRow[];
  /** The key of the row that is being moved. */
  draggedRowId?: string | null;
  /** Rows above and below the range that are drawn without their cells. */
  overscan: number;
};

const findDragged = (rows: readonly ScheduleRow[], draggedRowId?: string | null): number =>
  draggedRowId ? rows.findIndex((row) => 'key' in row && row.key === draggedRowId) : -1;

const buildColumns = (
  { cells, colStart, colStop }: WindowRowsInputs,
  { id }: ScheduleRow,
): WindowColumn[] => {
  const keys = new Map<number, CellKey>();
  const add = (colIdx: number) => {
    const key: CellKey = `${id}:${colIdx}`;
    if (!keys.has(colIdx)) keys.set(colIdx, key);
    return key;
  };
  for (let colIdx = colStart; colIdx < colStop; colIdx++) {
    // The cell where a bar begins draws the whole of it.
    cells[add(colIdx)]?.dependsOnCols?.forEach(add);
  }
  return Array.from(keys, ([colIdx, cellKey]) => ({ colIdx, cellKey }));
};

/** The rows to draw. The dragged one comes first and always, so that its element stays. */
export const buildWindowRows = (inputs: WindowRowsInputs): WindowRow[] => {
  const { rows, rowStart, rowStop, overscan, draggedRowId } = inputs;
  const build = (rowIdx: number, isDragged: boolean): WindowRow[] => {
    const row = rows[rowIdx];
    if (!row) return [];
    const isInRange = rowIdx >= rowStart && rowIdx < rowStop;
    return [{ rowIdx, columns: isInRange ? buildColumns(inputs, row) : [], isDragged }];
  };

  const dragged = findDragged(rows, draggedRowId);
  const windowRows = build(dragged, true);
  const end = Math.min(rows.length, rowStop + overscan);
  for (let rowIdx = Math.max(0, rowStart - overscan); rowIdx < end; rowIdx++) {
    if (rowIdx !== dragged) windowRows.push(...build(rowIdx, false));
  }
  return windowRows;
};
