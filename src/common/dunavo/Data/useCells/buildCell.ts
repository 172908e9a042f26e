import type { Cell, CellKey } from '../../types/cell';
import type { BuilderFunctions, BuildOptions, CellStore, EngineProps } from '../../types/engine';
import { buildLogTimeCell } from './builders/buildLogTimeCell';
import { buildPersonCell } from './builders/buildPersonCell';
import { buildProjectCell } from './builders/buildProjectCell';
import { buildTopCell } from './builders/buildTopCell';
import { createCellBuild } from './builders/createCellBuild';
import { isLogTimeRow, isPersonRow, isProjectRow, isTopRow } from './keys/cellKeys';

/** Fills a new cell with what its kind of row shows. */
export const buildCell = (
  props: EngineProps,
  cells: CellStore,
  cellKey: CellKey,
  options: BuildOptions,
  fns: BuilderFunctions,
): Cell => {
  const build = createCellBuild(props, cells, cellKey, fns);
  if (isTopRow(cellKey)) return buildTopCell(build);
  if (isPersonRow(cellKey)) return buildPersonCell(build, options);
  if (isLogTimeRow(cellKey)) return buildLogTimeCell(build);
  if (isProjectRow(cellKey)) return buildProjectCell(build);
  throw new Error(`Unknown row type for cellKey [${cellKey}]`);
};
