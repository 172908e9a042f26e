import type { StoreEnhancer } from 'redux';

let openBatches = 0;
const waiting = new Set<() => void>();

/** Runs the function; subscribers hear of all its dispatches once, after it returns. */
export const batch = (run: () => void): void => {
  openBatches += 1;
  try {
    run();
  } finally {
    openBatches -= 1;
    if (openBatches === 0) {
      const listeners = [...waiting];
      waiting.clear();
      for (const notify of listeners) notify();
    }
  }
};

/** Makes a store's subscribers wait while a batch is open. */
export const batchedNotifications: StoreEnhancer = (createStore) => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  return {
    ...store,
    subscribe(listener) {
      const notify = () => listener();
      const unsubscribe = store.subscribe(() => {
        if (openBatches > 0) waiting.add(notify);
        else notify();
      });
      return () => {
        waiting.delete(notify);
        unsubscribe();
      };
    },
  };
};
