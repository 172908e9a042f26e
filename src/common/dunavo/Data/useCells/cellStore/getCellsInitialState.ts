/*
 * Each call gives a store and change lists of its own.
 */
import type { CellsState } from '../../../types/reducer';
import { createCellStore } from './createCellStore';

export const getCellsInitialState = (): CellsState => ({
  cells: createCellStore(),
  pendingChanges: [],
  changes: [],
});
