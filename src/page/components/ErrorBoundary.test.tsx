import { screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { renderInKit } from '@/ui/testing/renderInKit';
import { AuthContext } from '../contexts/auth/AuthContext';
import type { AuthContextValue } from '../contexts/auth/types';
import type { TimerAppState } from '../state/timerAppState';
import { createTimerAppStore } from '../store';
import { ErrorBoundary } from './ErrorBoundary';

const signOut = vi.fn(async () => {});
const Broken = (): never => {
  throw new Error('Broken');
};

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.stubGlobal('api', { send: vi.fn() });
  vi.spyOn(console, 'error').mockReturnValue();
});

test.each([
  ['a known user', { account_id: 1 }, true, 'Quit', ['request-quit']],
  ['no current user', {}, true, 'Sign out', []],
  ['no sign-in', { account_id: 1 }, false, 'Sign out', ['remove:stored-sign-in', 'window-reload']],
])('a screen that fails shows the way out: %s', async (_, user, hasAuth, label, sent) => {
  const currentUser = user as TimerAppState['currentUser'];
  const auth = hasAuth ? ({ signOut } as Partial<AuthContextValue> as AuthContextValue) : null;
  const { user: person, rerender } = renderInKit(<p />);
  const draw = (isBroken: boolean) =>
    rerender(
      <Provider store={store}>
        <AuthContext value={auth}>
          <ErrorBoundary>{isBroken ? <Broken /> : 'Drawn'}</ErrorBoundary>
        </AuthContext>
      </Provider>,
    );
  const store = createTimerAppStore({ currentUser });
  draw(false);
  screen.getByText('Drawn');
  draw(true);
  draw(false);
  screen.getByText('We ran into a problem');

  const getSent = () => vi.mocked(globalThis.api.send).mock.calls.map(([channel]) => channel);
  await person.click(screen.getByText(label));
  expect(getSent()).toEqual(sent);
  expect(signOut).toHaveBeenCalledTimes(hasAuth && label === 'Sign out' ? 1 : 0);
  await person.click(screen.getByText('Reload app'));
  expect(getSent()).toEqual([...sent, 'window-reload']);
});
