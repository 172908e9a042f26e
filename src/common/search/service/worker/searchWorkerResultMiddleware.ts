/*
 * Copies the page's actions to a search worker and dispatches the worker's results in the page's
 * store. Setting up subscribes to the results and sends the first filters; after that, most plain
 * actions go to the worker without waiting and then on down the page's own chain.
 */
import type { Action, Middleware } from 'redux';
import type { SearchSetFiltersAction } from '../../../actions/search/actionRecords';
import {
  SEARCH_CONTEXT_LOAD_FINISH,
  SEARCH_DERIVE_CONTEXT,
  SEARCH_SERVICE_READY,
  SEARCH_SET_FILTERS,
} from '../../../actions/search/actionTypes';
import { proxy } from '../../../lib/cellColors/worker/workerProxy';
import { logFailure } from '../../../lib/logFailure';
import { searchResultsUpdateAction } from '../../../store/searchResults/searchResults.actions';
import { getFiltersFromQueryString } from '../../helpers/filterQuery';
import type { SearchWorkerApi } from './searchWorkerApi';

type WorkerApi = Pick<SearchWorkerApi, 'dispatch' | 'subscribeToSearchResults'>;

/** Keeps the worker's store up to date, and takes over what the worker finds. */
export const searchWorkerResultMiddleware =
  (workerApi: WorkerApi, nonCloneableActions: ReadonlySet<string>): Middleware =>
  (store) => {
    const forward = async (action: Action) => {
      // Callers don't wait for this promise, so a failure is logged here instead of becoming an
      // unhandled rejection.
      try {
        await workerApi.dispatch(action);
      } catch (error) {
        const type = action.type ?? 'UNKOWN_ACTION';
        logFailure(`Failed to dispatch ${type} to the Search worker`, error);
      }
    };

    workerApi.subscribeToSearchResults(
      proxy((results) => void store.dispatch(searchResultsUpdateAction(results))),
    );
    // A worker can't read the page's address.
    const setFilters: SearchSetFiltersAction = {
      type: SEARCH_SET_FILTERS,
      filters: getFiltersFromQueryString(globalThis.window?.location?.search),
    };
    void forward(setFilters);

    return (next) => async (action) => {
      // A function can't be cloned for a worker.
      if (typeof action === 'function') return next(action);
      const record = action as Action;
      // Stops here for both sides, so the page doesn't derive the context itself.
      if (record.type === SEARCH_DERIVE_CONTEXT) return undefined;
      // Results came from the worker, so they aren't sent back to it.
      if (searchResultsUpdateAction.match(record) || nonCloneableActions.has(record.type)) {
        return next(record);
      }
      void forward(record);
      if (record.type !== SEARCH_CONTEXT_LOAD_FINISH) return next(record);
      // The worker gets the original action, while the page's chain gets this one in its place.
      await next({ type: SEARCH_SERVICE_READY });
      return undefined;
    };
  };
