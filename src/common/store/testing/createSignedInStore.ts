import { secondsFromNow, tokenFor } from '../../lib/request/testing/tokens';
import { createTestStore, type TestState } from './createTestStore';

/** A test store whose access token holds for days, so that requests go straight out. */
export const createSignedInStore = (preloadedState: TestState = {}) =>
  createTestStore({
    jwt: {
      accessToken: tokenFor(3),
      refreshToken: 'refresh',
      currentCompanyId: 3,
      expiry: secondsFromNow(1e6),
    },
    ...preloadedState,
  });
