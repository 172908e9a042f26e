import type { DataType } from '../../../types/entities';
import type { BulkLoad } from '../../../types/load';
import type { CellsState } from '../../../types/reducer';

/** Logged time isn't among them: a company may have none. */
const NEEDED_TYPES: readonly DataType[] = [
  'task',
  'timeoff',
  'oneOff',
  'holiday',
  'milestone',
  'phase',
  'status',
];

/** The cells can be shown once each needed type has come, even if it brought no record. */
export const setAllLoaded = (
  { cells }: Pick<CellsState, 'cells'>,
  { dataMap }: Pick<BulkLoad, 'dataMap'>,
): void => {
  if (cells._allLoaded) return;
  for (const dataType of Object.keys(dataMap)) cells._loadedTypes[dataType as DataType] = true;
  cells._allLoaded = NEEDED_TYPES.every((dataType) => cells._loadedTypes[dataType]);
};
