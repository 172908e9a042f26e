import { createReduxStore } from '../createReduxStore';
import type { ReduxState } from '../reduxState';
import { sharedReducers } from '../sharedReducers';

/** A store of all shared slices, published like the page's. */
export const createTestStore = (preloadedState: Partial<ReduxState> = {}) =>
  createReduxStore<ReduxState>(sharedReducers, preloadedState);
