import { act, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { MemoryRouter, Route, Routes } from 'react-router';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { logger } from '@/libs/logger/logger';
import type { AccountEntry } from '@/libs/types/accountEntry';
import { AuthProvider } from '@/page/contexts/auth';
import { entryOf } from '@/page/contexts/auth/testing/entryOf';
import { fakeShell } from '@/page/contexts/auth/testing/fakeShell';
import { fakeSignInService } from '@/page/contexts/auth/testing/fakeSignInService';
import { createTimerAppStore } from '@/page/store';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Login } from '.';

beforeAll(initializeTestConfig);
beforeEach(() => {
  vi.spyOn(featureFlags, 'identify').mockResolvedValue();
});

const INCORRECT = 'Incorrect email or password';

const openScreen = (accounts: AccountEntry[]) => {
  const shell = fakeShell();
  const service = fakeSignInService(accounts);
  const store = createTimerAppStore();
  const { user } = renderInKit(
    <Provider store={store}>
      <AuthProvider>
        <MemoryRouter initialEntries={['/login']}>
          <Routes>
            <Route path="/login" element={<Login />} />
            <Route path="/" element="The day" />
            <Route path="/company-select" element="The teams" />
          </Routes>
        </MemoryRouter>
      </AuthProvider>
    </Provider>,
  );
  const email = screen.getByLabelText<HTMLInputElement>('Email address');
  const password = screen.getByLabelText<HTMLInputElement>('Password');
  return {
    shell,
    service,
    store,
    user,
    email,
    password,
    signIn: async (keys = '{Enter}') => {
      await user.type(email, 'ida@company.test');
      await user.type(password, ` pass${keys}`);
    },
  };
};

test.each([
  ['  ', '', 'Email address', 'Please fill in your email address.'],
  ['ida@', 'pass', 'Email address', 'Please enter a valid email address.'],
  ['ida@company.test ', 'pass', 'Email address', 'Please enter a valid email address.'],
  ['ida@company.test', '  ', 'Password', 'Please fill in your password.'],
])('"%s" with "%s" stays at the field %s: %s', async (typed, secret, label, fault) => {
  const { service, user, email, password } = openScreen([entryOf(1)]);
  await user.type(email, typed);
  if (secret) await user.type(password, secret);
  await user.click(screen.getByText('Sign in', { selector: 'button *' }));
  screen.getByText(fault);
  expect(document.activeElement).toBe(screen.getByLabelText(label));
  expect(service.calls).toEqual([]);

  await user.type(email, 'a');
  expect(screen.queryByText(fault)).toBeNull();
});

test.each([
  ['one team', [entryOf(1)], 'The day'],
  ['two teams', [entryOf(1), entryOf(2)], 'The teams'],
])('a password leads on to %s, once', async (_teams, accounts, next) => {
  const { service, store, signIn } = openScreen(accounts);
  await signIn('{Enter}{Enter}');
  await screen.findByText(next);
  expect(service.calls.filter((call) => call === 'sign-in')).toHaveLength(1);
  expect(store.getState().onboarding.accountId).toBe(10);
});

test.each([
  ['a wrong password', { json: { error: 'No' }, status: 401 }, INCORRECT],
  ['no company', { json: { accounts: [], refresh_token: 'refresh' } }, INCORRECT],
  ['an outage', { json: {}, status: 503 }, /^The service can’t be reached/],
  [
    'a busy service',
    { json: { error: 'Slow down' }, status: 429 },
    /^The service can’t be reached/,
  ],
  ['a fault of the service', { json: {}, status: 500 }, /^The service can’t be reached/],
  [
    'a disabled account',
    { json: { error: 'Your account has been disabled' }, status: 401 },
    /^Your account has been disabled\. Please contact \S+@\S+ to resolve this issue\.$/,
  ],
])('%s is told until something is typed', async (_case, reply, message) => {
  const { service, user, email, password, signIn } = openScreen([entryOf(1)]);
  service.refuse('sign-in', reply);
  await signIn();
  await screen.findByText(message);
  expect(document.activeElement).toBe(email);
  expect([email.value, password.value]).toEqual(['ida@company.test', ' pass']);

  service.accept('sign-in');
  await user.type(password, 's');
  expect(screen.queryByText(message)).toBeNull();
  await user.keyboard('{Enter}');
  await screen.findByText('The day');
});

test.each([
  ['google', /needs you to sign in with Google/],
  ['saml', /needs single/],
] as const)('a team that demands "%s" says so, and the form can be used', async (sso, demand) => {
  const { shell, signIn, user } = openScreen([entryOf(1, { prefs: { sso_required: sso } })]);
  await signIn();
  await screen.findByText(demand);
  expect(shell.text).toBeNull();

  await user.click(screen.getByText('Sign in with Google'));
  expect(shell.sent.at(-1)).toBe('request:google-token');
  await act(async () => shell.say('response:google-token', 'token'));
  await screen.findByText(sso === 'google' ? 'The day' : demand);
});

test.each([
  ['couldn’t begin', null, 200, /^Signing in with Google didn’t work/],
  ['the service refuses', 'token', 401, /Please choose another one/],
  ['the service can’t answer', 'token', 503, /^The service can’t be reached/],
])('a Google sign-in that %s is told of', async (_why, token, status, message) => {
  vi.spyOn(logger, 'error').mockReturnValue();
  const { shell, service } = openScreen([entryOf(1)]);
  service.refuse('sign-in', { status, json: { error: 'No' } });
  await act(async () => shell.say('response:google-token', token));
  await screen.findByText(message);
});

test('a Google sign-in that the form has overtaken is not told as refused', async () => {
  const logError = vi.spyOn(logger, 'error').mockReturnValue();
  const { shell, service, signIn } = openScreen([entryOf(1)]);
  const google = service.hold('sign-in');
  service.refuse('sign-in');
  shell.say('response:google-token', 'token');
  await google.reached;
  service.accept('sign-in');
  const form = service.hold('sign-in');
  await signIn();
  google.letGo();
  await vi.waitFor(() => expect(logError).toHaveBeenCalled());
  expect(screen.queryByRole('alert')).toBeNull();
  form.letGo();
  await screen.findByText('The day');
});

test('the sign-up page opens outside', async () => {
  const { shell, user } = openScreen([]);
  await user.click(screen.getByText('Sign up'));
  expect(shell.sent.at(-1)).toBe('external-navigation');
});
