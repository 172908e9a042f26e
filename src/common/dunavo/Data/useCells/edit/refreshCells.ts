import type { CellKey } from '../../../types/cell';
import type { BuildOptions, CellStore } from '../../../types/engine';
import type { ReducerProps } from '../../../types/reducer';

/**
 * Builds the cells anew: at once those that have been drawn, so that their rows have the right height
 * when they are drawn next, and the others when somebody looks at them.
 */
export const refreshCells = (
  { cellHelpers }: Pick<ReducerProps, 'cellHelpers'>,
  cells: CellStore,
  keys: Iterable<CellKey>,
  options?: BuildOptions,
): void => {
  const affected = [...new Set(keys)];
  const drawn = affected.filter((key) => cells._getCell(key, false));
  cellHelpers.buildCells(cells, affected, { lazyProcessing: true });
  if (options) cellHelpers.buildCells(cells, drawn, options);
  else for (const key of drawn) cells._getCell(key);
};
