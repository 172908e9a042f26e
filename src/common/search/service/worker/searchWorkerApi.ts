import type { Action } from 'redux';
import type { FoundIds } from '../../../store/searchResults/searchResults.selectors';
import type {
  SearchSelectorArguments,
  SearchSelectorKey,
  SearchSelectorValue,
} from '../searchSelectors';

/** What a worker offers that searches in a store of its own. */
export type SearchWorkerApi = {
  /** Settles once the worker has taken the action. */
  dispatch: (action: Action) => Promise<unknown>;
  subscribeToSearchResults: (callback: (results: FoundIds) => void) => unknown;
  subscribeToSelector: <Key extends SearchSelectorKey>(
    key: Key,
    callback: (value: SearchSelectorValue<Key>) => void,
    args: SearchSelectorArguments<Key>,
  ) => Promise<() => void>;
  getSelectorValue: <Key extends SearchSelectorKey>(
    key: Key,
    args: SearchSelectorArguments<Key>,
  ) => Promise<SearchSelectorValue<Key>>;
};
