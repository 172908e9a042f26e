import { act, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { sendInTurn } from '@/common/lib/answers/changeLedger';
import { tellOfSessionEnd } from '@/common/lib/request/noSession';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import type { CurrentUser } from '@/libs/types/currentUser';
import { noop } from '@/libs/utils/noop';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { setAppPrefs } from '@/page/actions/app/appPrefs';
import { AuthContext } from '@/page/contexts/auth/AuthContext';
import { entryOf } from '@/page/contexts/auth/testing/entryOf';
import type { AuthContextValue } from '@/page/contexts/auth/types';
import { createTimerAppStore } from '@/page/store';
import { renderInKit } from '@/ui/testing/renderInKit';
import { PreferencesModal, SwitchCompanyModal } from '.';

beforeAll(initializeTestConfig);

const stubShell = () => {
  const send = vi.fn();
  vi.stubGlobal('api', { send, receive: noop });
  return send;
};

test('the shell learns the preference at once, and each change of it', async () => {
  const send = stubShell();
  const store = createTimerAppStore({
    currentUser: { account_id: 7, account: { id: 7 } } as CurrentUser,
  });
  const draw = (isOpen: boolean) => (
    <Provider store={store}>
      <PreferencesModal open={isOpen} onToggle={noop} />
    </Provider>
  );
  const { user, rerender } = renderInKit(draw(false));
  const toggle = () => screen.getByRole('switch', { name: 'Display time in menu bar' });
  await waitFor(() => expect(send.mock.calls).toEqual([['tray-time-toggle', 0]]));

  rerender(draw(true));
  const before = toggle();
  await user.click(before);
  expect(send.mock.calls.slice(1)).toEqual([
    ['tray-time-toggle', 1],
    ['tray-time-toggle', 1],
  ]);
  expect(localStorage.getItem('appPrefs')).toBe('{"7":{"showTrayTime":1}}');
  expect(toggle()).toBe(before);

  await act(() => store.dispatch(setAppPrefs({ showTrayTime: 0 })));
  expect(toggle().getAttribute('aria-checked')).toBe('false');
});

const ENDS = ['all is saved', 'the session has ended'];
test.each(ENDS)('the page is reloaded once the other team is stored and %s', async (when) => {
  const send = stubShell();
  const save = promiseWithResolvers<string>();
  sendInTurn({
    kind: 'save',
    wish: 'notes',
    send: () => save.promise,
    find: async () => undefined,
  });
  const steps: unknown[] = [];
  const auth = {
    accounts: [entryOf(1), entryOf(2)],
    account: entryOf(1),
    setLoadingCompany: noop,
    selectCompany: async (...choice) => void steps.push(choice),
  } as Partial<AuthContextValue> as AuthContextValue;
  send.mockImplementation((channel) => steps.push(channel));
  const onToggle = vi.fn();
  const { user } = renderInKit(
    <AuthContext value={auth}>
      <SwitchCompanyModal open onToggle={onToggle} />
    </AuthContext>,
  );
  await user.click(screen.getByRole('button', { name: /^Company 1/ }));
  expect(steps).toEqual([[1, true]]);
  if (when === 'all is saved') save.resolve('saved');
  else tellOfSessionEnd({ refreshToken: 'refresh' });
  await vi.waitFor(() => expect(steps).toEqual([[1, true], 'window-reload']));
  save.resolve('saved');
  expect(onToggle).not.toHaveBeenCalled();

  await user.click(screen.getByRole('button', { name: 'Close' }));
  expect(onToggle.mock.calls).toEqual([[false]]);
});

test('the former team’s day stays out of reach while the other team is opened', async () => {
  stubShell();
  const auth = { accounts: [], loadingCompany: 2 } as Partial<AuthContextValue>;
  const onToggle = vi.fn();
  const { user } = renderInKit(
    <AuthContext value={auth as AuthContextValue}>
      <SwitchCompanyModal open onToggle={onToggle} />
    </AuthContext>,
  );
  await user.keyboard('{Escape}');
  await user.click(screen.getByRole('button', { name: 'Close' }));
  expect(onToggle).not.toHaveBeenCalled();
});
