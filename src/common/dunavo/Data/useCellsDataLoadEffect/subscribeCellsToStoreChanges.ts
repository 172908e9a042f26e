import type { Timer } from '@/libs/types/timer';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import type { DataMap } from '../../types/load';
import type { CellsDispatch } from '../../types/reducer';
import { handleActiveTimerChanged } from './handleActiveTimerChanged';
import { handleCellsBulkDataLoad } from './handleCellsBulkDataLoad';
import { type HelperRecord, handleCellsHelpersDataLoad } from './handleCellsHelpersDataLoad';
import { handleSetFetchedRanges } from './handleSetFetchedRanges';

type ReadableStore = {
  getState: () => ScheduleReduxState;
  subscribe: (listener: () => void) => () => void;
};

/**
 * Hands the cells what the store holds, and from then on what changes there: once for each burst of
 * changes, never within one. Gives the function that ends it.
 */
export const subscribeCellsToStoreChanges = (
  store: ReadableStore,
  dispatch: CellsDispatch,
): (() => void) => {
  let helperData: HelperRecord | undefined;
  let fetchedRanges: readonly number[] | undefined;
  let bulkData: DataMap | undefined;
  let activeTimer: Timer | undefined;
  let scheduledRun: ReturnType<typeof setTimeout> | undefined;

  const run = () => {
    scheduledRun = undefined;
    const state = store.getState();
    // First, as the cells of the records that follow are built with them.
    helperData = handleCellsHelpersDataLoad(state, dispatch, helperData);
    fetchedRanges = handleSetFetchedRanges(state, dispatch, fetchedRanges);
    bulkData = handleCellsBulkDataLoad(state, dispatch, bulkData);
    activeTimer = handleActiveTimerChanged(state, dispatch, activeTimer);
  };
  const schedule = () => {
    scheduledRun ??= setTimeout(run, 0);
  };

  schedule();
  const unsubscribe = store.subscribe(schedule);
  return () => {
    unsubscribe();
    clearTimeout(scheduledRun);
  };
};
