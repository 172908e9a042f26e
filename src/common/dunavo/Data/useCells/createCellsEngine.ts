import { createListeners } from '@/libs/utils/createListeners';
import type { EngineProps } from '../../types/engine';
import type { CellsDispatch, CellsState, ReducerProps } from '../../types/reducer';
import { createBimaps } from './cellStore/createBimaps';
import { createMaps } from './cellStore/createMaps';
import { getCellsInitialState } from './cellStore/getCellsInitialState';
import createCellHelpers from './createCellHelpers';
import { createReducer } from './createReducer';
import { createStoreHelpers, type TentativeChanges } from './createStoreHelpers';

/** How the schedule is shown, as far as the cells depend on it. */
export type EngineSettings = Omit<EngineProps, 'maps' | 'bimaps'> &
  Pick<ReducerProps, 'logMyTimeView'>;

/**
 * One schedule's records, cells and edits. It runs each action exactly once, which React's own
 * reducers don't promise.
 */
export const createCellsEngine = (initialSettings: EngineSettings) => {
  const { subscribe, tell } = createListeners();
  const tentativeChanges: TentativeChanges = {};
  let settings = initialSettings;
  let maps = createMaps();
  let bimaps = createBimaps();
  let state = getCellsInitialState();
  let parts = createParts();

  function createParts() {
    const props = { ...settings, maps, bimaps };
    const cellHelpers = createCellHelpers(props);
    return { props, cellHelpers, reduce: createReducer({ ...props, cellHelpers }) };
  }

  const equipStore = () => {
    const { props, cellHelpers } = parts;
    const { cells } = state;
    cells._builder = cellHelpers.cellBuilder;
    cells._helpers = createStoreHelpers(props, cellHelpers, cells, tentativeChanges, dispatch);
  };

  const dispatch: CellsDispatch = (action) => {
    const former = state;
    state = parts.reduce(state, action);
    if (state.cells !== former.cells) equipStore();
    if (state !== former) tell();
  };

  const configure = (nextSettings: EngineSettings): void => {
    if (nextSettings === settings) return;
    settings = nextSettings;
    parts = createParts();
    equipStore();
  };
  equipStore();

  return {
    configure,
    dispatch,
    getState: (): CellsState => state,
    getProps: (): ReducerProps => ({ ...parts.props, cellHelpers: parts.cellHelpers }),
    /** Begins anew, without any record. */
    reset: (): void => {
      maps = createMaps();
      bimaps = createBimaps();
      parts = createParts();
      dispatch({ type: 'RESET' });
    },
    /** Calls whenever there is another state record. */
    subscribe,
  };
};

export type CellsEngine = ReturnType<typeof createCellsEngine>;
