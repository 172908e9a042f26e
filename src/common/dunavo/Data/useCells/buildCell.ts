/*
 * Chooses the builder for a cell by the kind of row that its key belongs to. The checks run from
 * top to bottom and the first match builds the cell. A key that matches none throws, so a wrong
 * key shows up at once and not as an empty cell.
 */
import type { Cell, CellKey } from '../../types/cell';
import type { BuilderFunctions, BuildOptions, CellStore, EngineProps } from '../../types/engine';
import { buildLogTimeCell } from './builders/buildLogTimeCell';
import { buildPersonCell } from './builders/buildPersonCell';
import { buildProjectCell } from './builders/buildProjectCell';
import { buildTopCell } from './builders/buildTopCell';
import { isLogTimeRow, isPersonRow, isProjectRow, isTopRow } from './keys/cellKeys';

/** Fills a new cell with what its kind of row shows. */
export const buildCell = (
  props: EngineProps,
  cells: CellStore,
  cellKey: CellKey,
  options: BuildOptions,
  fns: BuilderFunctions,
): Cell => {
  if (isTopRow(cellKey)) return buildTopCell(props, cells, cellKey, fns);
  if (isPersonRow(cellKey)) return buildPersonCell(props, cells, cellKey, options, fns);
  if (isLogTimeRow(cellKey)) return buildLogTimeCell(props, cells, cellKey, options, fns);
  if (isProjectRow(cellKey)) return buildProjectCell(props, cells, cellKey, fns);
  throw new Error(`Unknown row type for cellKey [${cellKey}]`);
};
