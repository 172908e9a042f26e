import { secondsFromNow, tokenFor } from '../../lib/request/testing/tokens';
import type { ReduxState } from '../reduxState';
import { createTestStore } from './createTestStore';

/** A test store whose access token holds, so that requests go straight out. */
export const createSignedInStore = (preloadedState: Partial<ReduxState> = {}) =>
  createTestStore({
    jwt: {
      accessToken: tokenFor(3),
      refreshToken: 'refresh',
      currentCompanyId: 3,
      expiry: secondsFromNow(3600),
    },
    ...preloadedState,
  });
