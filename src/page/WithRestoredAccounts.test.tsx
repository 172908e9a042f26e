import { screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { logger } from '@/libs/logger/logger';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { renderInKit } from '@/ui/testing/renderInKit';
import { AuthContext } from './contexts/auth/AuthContext';
import { entryOf } from './contexts/auth/testing/entryOf';
import type { AuthContextValue, FreshSignIn } from './contexts/auth/types';
import { createTimerAppStore } from './store';
import { WithRestoredAccounts } from './WithRestoredAccounts';

const account = entryOf(1);
const restored = { accounts: [account], account, refreshToken: 'refresh' };

beforeAll(initializeTestConfig);

test.each([
  ['a stored sign-in', async () => restored, true, 0],
  ['nothing stored', async () => null, false, 0],
  ['a restore that fails', () => Promise.reject(new Error('Refused')), false, 1],
])('the screens wait for %s', async (_, restore, isRestored, failures) => {
  const gate = promiseWithResolvers();
  const flags = promiseWithResolvers();
  const identify = vi.spyOn(featureFlags, 'identify').mockImplementation(async () => {
    await flags.promise;
    throw new Error('The service didn’t answer in time');
  });
  vi.spyOn(console, 'warn').mockReturnValue();
  const logError = vi.spyOn(logger, 'error').mockReturnValue();
  const store = createTimerAppStore();
  const restoreAccounts = vi.fn((): Promise<FreshSignIn | null> => gate.promise.then(restore));
  renderInKit(
    <Provider store={store}>
      <AuthContext value={{ restoreAccounts } as Partial<AuthContextValue> as AuthContextValue}>
        <WithRestoredAccounts>Screens</WithRestoredAccounts>
      </AuthContext>
    </Provider>,
  );
  expect(screen.queryByText('Screens')).toBe(null);

  gate.resolve();
  if (isRestored) {
    await waitFor(() => expect(identify).toHaveBeenCalled());
    expect(screen.queryByText('Screens')).toBe(null);
    flags.resolve();
  }
  await waitFor(() => screen.getByText('Screens'));
  expect(identify).toHaveBeenCalledTimes(isRestored ? 1 : 0);
  expect(store.getState().onboarding.accountId).toBe(isRestored ? account.account.id : undefined);
  expect(logError).toHaveBeenCalledTimes(failures);
});
