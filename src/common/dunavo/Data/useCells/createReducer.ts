import { fastDictionary } from '../../../lib/fast-object-spread';
import { logFailure } from '../../../lib/logFailure';
import type { CellKey } from '../../types/cell';
import type { CellStore } from '../../types/engine';
import type { CellsAction, CellsState, ReducerProps } from '../../types/reducer';
import { getCellsInitialState } from './cellStore/getCellsInitialState';
import { carryOut, repeatStep } from './edit/carryOut';
import { getCellKeyColIdx, getCellKeyRowId } from './keys/cellKeys';
import { getBoundaryCol } from './keys/getBoundaryCol';
import { loadHelperData } from './load/loadHelperData';
import { setAllLoaded } from './load/setAllLoaded';

const rebuildHeights = ({ cellHelpers, numVisibleWeeks }: ReducerProps, cells: CellStore) => {
  cells._heights = fastDictionary();
  for (const key of cells._getCellKeys()) {
    const boundaryCol = getBoundaryCol(getCellKeyColIdx(key), numVisibleWeeks);
    cellHelpers.calcHeight(cells, getCellKeyRowId(key), boundaryCol);
  }
};

/**
 * The cells are changed in place; another state record tells that they were. So the reducer must run
 * once for each action, and no more.
 */
export const createReducer = (props: ReducerProps) => {
  const { cellHelpers } = props;

  const rebuild = (state: CellsState, keys: readonly CellKey[]): CellsState => {
    if (keys.length === 0) return state;
    cellHelpers.buildCells(state.cells, keys, { lazyProcessing: true });
    return { ...state };
  };

  const reduce = (state: CellsState, action: CellsAction): CellsState => {
    const { cells } = state;
    switch (action.type) {
      case 'PROCESS_CHUNK':
        cellHelpers.buildCells(cells, action.cellKeys);
        return { ...state };
      case 'RESET':
        return getCellsInitialState();
      case 'FORCE_ALL_LOADED':
        cells._allLoaded = true;
        return state;
      case 'SET_FETCHED_RANGES':
        cells._fetchedRanges = action.fetchedRanges;
        return state;
      case 'REBUILD_HEIGHTS':
        rebuildHeights(props, cells);
        return state;
      case 'REBUILD_ROWS': {
        const rowIds = new Set(action.rowIds);
        const keys = [...cells._getCellKeys()].filter((key) => rowIds.has(getCellKeyRowId(key)));
        return rebuild(state, keys);
      }
      case 'REBUILD_ALL_CELLS':
        return rebuild(state, [...cells._getCellKeys()]);
      case 'LOAD_DATA': {
        const { type, dataType, data, ...options } = action;
        const dataMap = { [dataType]: data };
        cellHelpers.loadBulkData(cells, { ...options, dataMap });
        setAllLoaded(state, { dataMap });
        return repeatStep(props, { ...state });
      }
      case 'LOAD_BULK_DATA':
        cellHelpers.loadBulkData(cells, action);
        setAllLoaded(state, action);
        return repeatStep(props, { ...state });
      case 'LOAD_HELPER_DATA':
        loadHelperData(props, cells, action.data);
        return { ...state };
      default:
        return carryOut(props, state, action);
    }
  };

  return (state: CellsState, action: CellsAction): CellsState => {
    try {
      return reduce(state, action);
    } catch (error) {
      logFailure(error);
      throw error;
    }
  };
};
