import type { Store } from 'redux';
import type { ReduxState } from '../../state/reduxState';
import {
  type SearchSelectorArguments,
  type SearchSelectorKey,
  type SearchSelectorValue,
  searchSelectors,
} from './searchSelectors';

type StateSource = Pick<Store<ReduxState>, 'getState' | 'subscribe'>;

const select = <Key extends SearchSelectorKey>(
  state: ReduxState,
  key: Key,
  args: SearchSelectorArguments<Key>,
) => {
  const selector: (state: ReduxState, ...args: never) => unknown = searchSelectors[key];
  return selector(state, ...(args as never)) as SearchSelectorValue<Key>;
};

/** Answers questions that go through all tasks and all logged time. */
export class SearchService {
  /** Calls back with the first value at once, then with each new one; gives what ends that. */
  async subscribeToSelector<Key extends SearchSelectorKey>(
    store: StateSource,
    key: Key,
    callback: (value: SearchSelectorValue<Key>) => void,
    args: SearchSelectorArguments<Key>,
  ): Promise<() => void> {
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
    return select(state, key, args);
  }
}

export const searchService = new SearchService();
