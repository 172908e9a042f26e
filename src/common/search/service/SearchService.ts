import type { Middleware, Store } from 'redux';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { proxy } from '../../lib/cellColors/worker/workerProxy';
import type { ReduxState } from '../../state/reduxState';
import { queryApi } from '../api/queryApi';
import { getSearchAutocompleteResults } from '../selectors/getSearchAutocompleteResults';
import type {
  AutocompleteParams,
  AutocompleteResult,
} from '../selectors/getSearchAutocompleteResults/types';
import { deriveContextMiddleware } from './deriveContextMiddleware';
import { searchRemoteResolveListener } from './searchRemoteResolve/searchRemoteResolveListener';
import { startListeningSearchRemoteResolve } from './searchRemoteResolve/startListeningSearchRemoteResolve';
import {
  type SearchSelectorArguments,
  type SearchSelectorKey,
  type SearchSelectorValue,
  searchSelectors,
} from './searchSelectors';
import type { SearchWorkerApi } from './worker/searchWorkerApi';
import { searchWorkerResultMiddleware } from './worker/searchWorkerResultMiddleware';

type StateSource = Pick<Store<ReduxState>, 'getState' | 'subscribe'>;

/** Milliseconds of quiet before the page itself looks through what has changed. */
const DERIVE_DELAY = 300;

/** Fails until the flags are known: the store keeps for good what was chosen. */
const isRemoteResolutionOn = () => featureFlags.isFeatureEnabled(FeatureFlag.SearchBeyondLimits);

const select = <Key extends SearchSelectorKey>(
  state: ReduxState,
  key: Key,
  args: SearchSelectorArguments<Key>,
) => {
  const selector: (state: ReduxState, ...args: never) => unknown = searchSelectors[key];
  return selector(state, ...(args as never)) as SearchSelectorValue<Key>;
};

/** Decides where a search is worked out: by the service, in a worker or on the page. */
export class SearchService {
  private workerApi: SearchWorkerApi | null = null;

  /** For the store's middleware this must come before `getReduxMiddleware`. */
  setWorkerApi(workerApi: SearchWorkerApi): void {
    this.workerApi = workerApi;
  }

  /** `nonCloneableActions` are those whose records can't be copied to a worker. */
  getReduxMiddleware(nonCloneableActions: ReadonlySet<string> = new Set()): Middleware {
    if (isRemoteResolutionOn()) {
      startListeningSearchRemoteResolve();
      return searchRemoteResolveListener.middleware as Middleware;
    }
    if (this.workerApi) return searchWorkerResultMiddleware(this.workerApi, nonCloneableActions);
    return deriveContextMiddleware(DERIVE_DELAY) as Middleware;
  }

  /** Calls back with the first value at once, then with each new one; gives what ends that. */
  async subscribeToSelector<Key extends SearchSelectorKey>(
    store: StateSource,
    key: Key,
    callback: (value: SearchSelectorValue<Key>) => void,
    args: SearchSelectorArguments<Key>,
  ): Promise<() => void> {
    if (this.workerApi) return this.workerApi.subscribeToSelector(key, proxy(callback), args);

    let previous: SearchSelectorValue<Key> | null = null;
    const notify = () => {
      const value = select(store.getState(), key, args);
      if (value === previous) return;
      previous = value;
      callback(value);
    };
    notify();
    return store.subscribe(notify);
  }

  async getSelectorValue<Key extends SearchSelectorKey>(
    state: ReduxState,
    key: Key,
    args: SearchSelectorArguments<Key>,
  ): Promise<SearchSelectorValue<Key>> {
    if (this.workerApi) return this.workerApi.getSelectorValue(key, args);
    return select(state, key, args);
  }

  async getSearchAutocompleteResults(
    state: ReduxState,
    params: AutocompleteParams,
  ): Promise<AutocompleteResult> {
    if (!isRemoteResolutionOn()) {
      return this.getSelectorValue(state, 'getSearchAutocompleteResults', [params]);
    }
    const { rawInput = '', expandedCategory } = params;
    const remoteQueryResult = await queryApi({ query: rawInput, category: expandedCategory });
    return getSearchAutocompleteResults(state, { ...params, remoteQueryResult });
  }
}

export const searchService = new SearchService();
