import type { Timer } from '@/libs/types/timer';
import type { ScheduleReduxState } from '../../../selectors/dunavo';
import type { HelperData } from '../../types/helperData';
import type { CellsDispatch } from '../../types/reducer';
import { handleActiveTimerChanged } from './handleActiveTimerChanged';
import { handleCellsBulkDataLoad, type LastBulkLoad } from './handleCellsBulkDataLoad';
import { handleCellsHelpersDataLoad } from './handleCellsHelpersDataLoad';
import { handleSetFetchedRanges } from './handleSetFetchedRanges';

export type ReadableStore = {
  getState: () => ScheduleReduxState;
  subscribe: (listener: () => void) => () => void;
};

/**
 * From the next change of the store on, hands the cells what it holds, and then what changes there:
 * once for each burst of changes, never within one. Gives the function that ends it.
 */
export const subscribeCellsToStoreChanges = (
  store: ReadableStore,
  dispatch: CellsDispatch,
): (() => void) => {
  let helperData: HelperData | undefined;
  let fetchedRanges: readonly number[] | undefined;
  let bulkLoad: LastBulkLoad = {};
  let activeTimer: Timer | undefined;
  let scheduledRun: ReturnType<typeof setTimeout> | undefined;

  const run = () => {
    scheduledRun = undefined;
    const state = store.getState();
    // First, as the cells of the records that follow are built with them.
    helperData = handleCellsHelpersDataLoad(state, dispatch, helperData);
    fetchedRanges = handleSetFetchedRanges(state, dispatch, fetchedRanges);
    bulkLoad = handleCellsBulkDataLoad(state, dispatch, bulkLoad);
    activeTimer = handleActiveTimerChanged(state, dispatch, activeTimer);
  };
  const schedule = () => {
    scheduledRun ??= setTimeout(run, 0);
  };

  const unsubscribe = store.subscribe(schedule);
  return () => {
    unsubscribe();
    clearTimeout(scheduledRun);
  };
};
