import type { CellKey } from '../../../types/cell';
import type { BuilderFunctions, CellStore, EngineProps } from '../../../types/engine';
import { getWeekBounds } from '../calendar/getWeekBounds';

/** All that the steps of one cell's building draw on; `cell` is the new, still empty one. */
export const createCellBuild = (
  props: EngineProps,
  cells: CellStore,
  cellKey: CellKey,
  fns: BuilderFunctions,
) => {
  const cell = cells[cellKey];
  if (!cell) throw new Error(`No new cell stands under ${cellKey}`);
  return { props, cells, cellKey, fns, cell, ...getWeekBounds(cell.colIdx, props) };
};

export type CellBuild = ReturnType<typeof createCellBuild>;
