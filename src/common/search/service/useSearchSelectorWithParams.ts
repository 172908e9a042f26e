/*
 * Lets a component follow a selector that the search service works out and answers through a
 * callback. The effect subscribes for the current store, key and arguments, and starts over when
 * one of them changes; while disabled, the last value stays.
 */
import { deepEqual } from 'fast-equals';
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { logFailure } from '../../lib/logFailure';
import type { ReduxState } from '../../state/reduxState';
import { searchService } from './SearchService';
import type {
  SearchSelectorArguments,
  SearchSelectorKey,
  SearchSelectorValue,
} from './searchSelectors';

/** The same list until its contents change. */
const useSameContents = <List extends readonly unknown[]>(list: List): List => {
  const [known, setKnown] = useState(list);
  // An equal new array, say [4, 10] after [4, 10], gives back the known one, so the effect doesn't
  // run again.
  if (known === list || deepEqual(known, list)) return known;
  setKnown(list);
  return list;
};

/** The selector's value, which comes after the first drawing; until then the given one. */
export const useSearchSelectorWithParams = <Key extends SearchSelectorKey>(
  selectorKey: Key,
  args: SearchSelectorArguments<Key>,
  defaultValue: SearchSelectorValue<Key>,
  enabled = true,
): SearchSelectorValue<Key> => {
  const store = useStore<ReduxState>();
  const [value, setValue] = useState(() => defaultValue);
  const sameArgs = useSameContents(args);

  useEffect(() => {
    if (!enabled) return;
    let isCancelled = false;
    const subscription = searchService.subscribeToSelector(
      store,
      selectorKey,
      (next) => {
        // React would call a bare function as an updater, so the value is wrapped.
        if (!isCancelled) setValue(() => next);
      },
      sameArgs,
    );
    subscription.catch((error) => logFailure('Failed to follow a search selector', error));
    return () => {
      isCancelled = true;
      // The unsubscribe function exists only once the promise settles; its failure is logged above
      // already.
      subscription.then((unsubscribe) => unsubscribe()).catch(() => {});
    };
  }, [store, selectorKey, sameArgs, enabled]);

  return value;
};
