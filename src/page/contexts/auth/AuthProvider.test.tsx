import { act } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { fetchedJWT } from '@/common/actions/jwt';
import { type EndedSession, tellOfSessionEnd } from '@/common/lib/request/noSession';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { createTimerAppStore } from '@/page/store';
import { AuthContext } from './AuthContext';
import { AuthProvider } from './AuthProvider';
import { entryOf } from './testing/entryOf';
import { fakeShell } from './testing/fakeShell';
import { fakeSignInService } from './testing/fakeSignInService';
import type { AuthContextValue } from './types';

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.spyOn(featureFlags, 'identify').mockResolvedValue();
});

const [ONE, TWO] = [entryOf(1), entryOf(2, { prefs: { time_format_24h: 1 } })];
const STORED = { accounts: [ONE, TWO], refreshToken: 'refresh', currentCompanyId: 1 };

const openPage = () => {
  const store = createTimerAppStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <AuthProvider>{children}</AuthProvider>
    </Provider>
  );
  const auth = renderHookForTest(() => useSafeContext(AuthContext), undefined, wrapper);
  return { store, auth };
};

const openSignedIn = async () => {
  const shell = fakeShell();
  const service = fakeSignInService([ONE, TWO]);
  const page = openPage();
  await act(() => page.auth.current.signInWithPassword('ida@company.test', 'pass'));
  await act(() => page.auth.current.selectCompany(1));
  return { shell, service, ...page };
};

test('a renewed token reaches the auth state and the stored sign-in', async () => {
  const { shell, store, auth } = await openSignedIn();
  const { token } = entryOf(1, { token: 'renewed', expiresIn: 5000 });
  act(
    () => void store.dispatch(fetchedJWT({ accessToken: token.access_token, expiry: token.exp })),
  );
  expect(auth.current.account?.token).toEqual(token);
  expect(shell.read()).toMatchObject({
    accounts: [{ token }, { token: TWO.token }],
    refreshToken: 'refresh',
    currentCompanyId: 1,
  });
});

test.each([
  ['of another company', entryOf(2, { expiresIn: 5000 }).token],
  ['that nobody can read', { access_token: 'text', exp: 5 }],
  [
    'with the expiry of the one in view',
    { ...entryOf(1, { token: 'x' }).token, exp: ONE.token.exp },
  ],
])('a token %s does not', async (_case, { access_token, exp }) => {
  const { shell, store, auth } = await openSignedIn();
  const stored = shell.text;
  act(() => void store.dispatch(fetchedJWT({ accessToken: access_token, expiry: exp })));
  expect(auth.current.account).toEqual(ONE);
  expect(shell.text).toBe(stored);
});

test.each<[string, (auth: AuthContextValue) => Promise<unknown>, number]>([
  ['the team that a switch has stored', (auth) => auth.selectCompany(2, true), 2],
  ['what somebody else’s sign-in has brought', (auth) => auth.signInWithGoogle('token'), 1],
])(
  'a token of the day that is still in view leaves %s as it is',
  async (_case, goOn, companyId) => {
    const { shell, store, service, auth } = await openSignedIn();
    service.refreshToken = 'next';
    await act(() => goOn(auth.current));
    const [stored, { accounts, account }] = [shell.text, auth.current];
    const { token } = entryOf(1, { token: 'renewed', expiresIn: 5000 });
    act(
      () => void store.dispatch(fetchedJWT({ accessToken: token.access_token, expiry: token.exp })),
    );
    expect(shell.text).toBe(stored);
    expect(shell.read().currentCompanyId).toBe(companyId);
    expect(auth.current).toMatchObject({ accounts, account });
  },
);

test.each<[string, EndedSession, boolean]>([
  ['this one', { refreshToken: 'refresh' }, true],
  ['this one in its company', { refreshToken: 'refresh', companyId: 1 }, true],
  ['this one in the company before', { refreshToken: 'refresh', companyId: 2 }, false],
  ['a former one', { refreshToken: 'former' }, false],
])('a session that has ended signs out whoever has it: %s', async (_case, ended, isSignedOut) => {
  const { auth } = await openSignedIn();
  act(() => tellOfSessionEnd(ended));
  expect(auth.current.account === null).toBe(isSignedOut);
});

test('a token that is renewed in the moment of the sign-out is not stored again', async () => {
  const { shell, store, auth } = await openSignedIn();
  const { token } = entryOf(1, { token: 'renewed', expiresIn: 5000 });
  await act(async () => {
    store.dispatch(fetchedJWT({ accessToken: token.access_token, expiry: token.exp }));
    await auth.current.signOut();
  });
  expect(shell.text).toBeNull();
  expect(auth.current.account).toBeNull();
});

test('the clock is that of the company in view; a sign-out forgets the pending choices', async () => {
  const { auth } = await openSignedIn();
  expect(auth.current.is24Hours).toBe(false);
  await act(() => auth.current.selectCompany(2));
  expect(auth.current.is24Hours).toBe(true);
  act(() => auth.current.setCompanyToNavigateAfterMagicLink(2));
  act(() => auth.current.setLoadingCompany(2));
  await act(() => auth.current.signOut());
  expect(auth.current).toMatchObject({
    is24Hours: false,
    companyToNavigateAfterMagicLink: null,
    loadingCompany: null,
  });
});

/** A page that found nothing at its start, though the shell holds a sign-in. */
const openLocked = async () => {
  const shell = fakeShell(JSON.stringify(STORED));
  shell.isLocked = true;
  const service = fakeSignInService([ONE, TWO]);
  const { auth } = openPage();
  expect(await auth.current.restoreAccounts()).toBeNull();
  shell.isLocked = false;
  shell.sent.length = 0;
  return { shell, service, auth };
};
const say = (event: string) => act(async () => void window.dispatchEvent(new Event(event)));

test('a sign-in that the key store had locked opens once, when the user comes back', async () => {
  const { shell } = await openLocked();
  await say('focus');
  await say('focus');
  await act(() => vi.waitFor(() => expect(shell.sent).toContain('window-reload')));
  await say('focus');
  expect(shell.sent).toEqual(['request:stored-sign-in', 'replace:stored-sign-in', 'window-reload']);
});

test('who has begun to type is not interrupted by it', async () => {
  const { shell, service, auth } = await openLocked();
  const held = service.hold('preferences');
  await say('focus');
  await act(() => held.reached);
  await say('input');
  held.letGo();
  await act(() => vi.waitFor(() => expect(shell.sent).toContain('replace:stored-sign-in')));
  await say('focus');
  expect(shell.sent).toEqual(['request:stored-sign-in', 'replace:stored-sign-in']);
  expect(auth.current.account).toBeNull();
  expect(shell.read()).toMatchObject({ currentCompanyId: 1 });
});
