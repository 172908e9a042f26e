import { config } from '@/libs/config/config';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import type { ReduxState } from '../../state/reduxState';
import { createReduxStore } from '../createReduxStore';
import { sharedReducers } from '../sharedReducers';

const isConfigured = () => {
  try {
    return Boolean(config.clientAdapter);
  } catch {
    return false;
  }
};

/** Of each slice only what matters for the test; the rest is as the slice begins. */
export type TestState = { [Slice in keyof ReduxState]?: Partial<ReduxState[Slice]> };

/**
 * A store of all shared slices, published like the page's. It needs a configuration: a test that
 * wants one of its own initializes it first.
 */
export const createTestStore = (slices: TestState = {}) => {
  if (!isConfigured()) initializeTestConfig();
  const initial = createReduxStore<ReduxState>(sharedReducers).getState();
  const preloaded = Object.entries(slices).map(([slice, fields]) => [
    slice,
    { ...initial[slice as keyof ReduxState], ...fields },
  ]);
  return createReduxStore<ReduxState>(sharedReducers, Object.fromEntries(preloaded));
};

export type TestStore = ReturnType<typeof createTestStore>;
