import type { AppDispatch } from '../../state/appThunk';
import type { ReduxState } from '../../state/reduxState';

export type PublishedStore<State = ReduxState> = {
  dispatch: AppDispatch<State>;
  getState: () => State;
};

declare global {
  /** The page's one store, for modules that no component hands it to. */
  var reduxStore: PublishedStore | undefined;
  var reduxStoreDispatch: AppDispatch | undefined;
  var reduxBatch: ((run: () => void) => void) | undefined;
}

export const publishStore = <State>(store: PublishedStore<State>): void => {
  Object.assign(globalThis, { reduxStoreDispatch: store.dispatch, reduxStore: store });
};

/** The dispatch of the page's store; fails when no store was built yet. */
export const getPublishedDispatch = (): AppDispatch => {
  if (!globalThis.reduxStoreDispatch) throw new Error('No store is published on this page');
  return globalThis.reduxStoreDispatch;
};
