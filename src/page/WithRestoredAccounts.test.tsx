import { act, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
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

const renderWith = (restoreAccounts: () => Promise<FreshSignIn | null>) => {
  const store = createTimerAppStore();
  renderInKit(
    <Provider store={store}>
      <AuthContext value={{ restoreAccounts } as Partial<AuthContextValue> as AuthContextValue}>
        <WithRestoredAccounts>Screens</WithRestoredAccounts>
      </AuthContext>
    </Provider>,
  );
  return store;
};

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
  const store = renderWith(() => gate.promise.then(restore));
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

test('a service that holds up the start is asked more and more rarely, and told of as late', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(logger, 'error').mockReturnValue();
  const restoreAccounts = vi.fn(() => Promise.reject({ status: 502 }));
  renderWith(restoreAccounts);
  const countIn = async (seconds: number) => {
    restoreAccounts.mockClear();
    await act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
    return restoreAccounts.mock.calls.length;
  };
  expect(await countIn(10)).toBe(3);
  screen.getByText('Still connecting…');
  await countIn(600);
  expect(await countIn(60)).toBe(4);
});
