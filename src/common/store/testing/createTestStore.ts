import { config } from '@/libs/config/config';
import { initializeTestConfig } from '../../lib/request/testing/initializeTestConfig';
import { createReduxStore } from '../createReduxStore';
import type { ReduxState } from '../reduxState';
import { sharedReducers } from '../sharedReducers';

const isConfigured = () => {
  try {
    return Boolean(config.clientAdapter);
  } catch {
    return false;
  }
};

/**
 * A store of all shared slices, published like the page's. It needs a configuration: a test that
 * wants one of its own initializes it first.
 */
export const createTestStore = (preloadedState: Partial<ReduxState> = {}) => {
  if (!isConfigured()) initializeTestConfig();
  return createReduxStore<ReduxState>(sharedReducers, preloadedState);
};
