import { config } from '@/libs/config/config';
import { fastDictionary } from '../../../../lib/fast-object-spread';
import type { CellKey, RowId } from '../../../types/cell';
import type { BuildOptions, CellHelpers, CellStore, EngineProps } from '../../../types/engine';
import { now } from '../../../util/now';
import {
  getCellKeyRowId,
  getProjectId,
  isPersonRow,
  isProjectRow,
  isTopRow,
} from '../keys/cellKeys';
import { type BuilderInputs, type BuilderOperations, createCellBuilder } from './createCellBuilder';

/**
 * A large company's repeating tasks alone stand in tens of thousands of cells, of which hardly any
 * is ever read.
 */
const MOST_MARKED_AT_ONCE = 1000;

type Records = Pick<EngineProps, 'bimaps' | 'maps'>;

/** The slots of a project's row hold for all of its weeks, so that its cells change together. */
const addWholeProjectRows = (cells: CellStore, keys: Set<CellKey>) => {
  const rowIds = new Set<RowId>();
  for (const key of keys) if (isProjectRow(key)) rowIds.add(getCellKeyRowId(key));
  if (rowIds.size === 0) return;
  for (const key of cells._getCellKeys()) if (rowIds.has(getCellKeyRowId(key))) keys.add(key);
  for (const rowId of rowIds) delete cells._projectRowSortData[getProjectId(rowId)];
};

/** Tasks may have other work days now. Gives the last person cell of each. */
const forgetTaskLengths = ({ bimaps, maps }: Records, keys: Iterable<CellKey>) => {
  const lastKeys: Record<string, CellKey> = fastDictionary();
  for (const key of keys) {
    for (const id of bimaps.task.getLinked(key)) {
      if (isPersonRow(key)) lastKeys[id] = key;
      const task = maps.task[id];
      if (task?.length !== undefined) task.length = undefined;
    }
  }
  return lastKeys;
};

const changesInsights = ({ dataTypesAffected: types }: BuildOptions, keys: Iterable<CellKey>) => {
  if (!types?.task && !types?.timeoff && !types?.loggedTime) return false;
  for (const key of keys) if (!isTopRow(key)) return true;
  return false;
};

/** `buildCells` builds cells anew, at once or when they are next read. */
export const createBuildCells = (
  inputs: BuilderInputs & Records,
  operations: BuilderOperations,
  builder = createCellBuilder(inputs, operations),
): CellHelpers['buildCells'] => {
  return (cells, keys, options = {}) => {
    cells._lastUpdatedAt = now();
    cells._builder = builder;
    const affectedKeys = new Set(keys);
    addWholeProjectRows(cells, affectedKeys);
    options.lastAffectedCellKeyByTaskId = forgetTaskLengths(inputs, affectedKeys);

    const isLazy = options.lazyProcessing === true && !config.isMobileApp;
    if (isLazy && affectedKeys.size > MOST_MARKED_AT_ONCE) {
      cells._markOnceRead(affectedKeys, options);
    } else {
      // All of them first, as one cell may ask for the work days of another.
      for (const key of affectedKeys) builder.mark(cells, key, options);
    }
    if (!isLazy) builder.buildMarked(cells, affectedKeys);

    if (changesInsights(options, affectedKeys)) cells._lastUpdatedInsightsSourceAt = now();
  };
};
