import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import type { AccountEntry } from '@/libs/types/accountEntry';
import { AuthContext } from './AuthContext';
import { entryOf } from './testing/entryOf';
import type { AuthContextValue } from './types';
import { useSignInFollowUp } from './useSignInFollowUp';

type NavigateTo = Parameters<typeof useSignInFollowUp>[0]['navigateTo'];

const contextOf = (steps: string[], auth: Partial<AuthContextValue>) =>
  ({
    account: null,
    signedInType: null,
    companyToNavigateAfterMagicLink: null,
    setCompanyToNavigateAfterMagicLink: (id: unknown) => steps.push(`pending ${id}`),
    selectCompany: async (id: number) => void steps.push(`select ${id}`),
    ...auth,
  }) as AuthContextValue;

/** The follow-up in a context of which it reads only these fields; `steps` lists what it did. */
const prepare = (auth: Partial<AuthContextValue> = {}) => {
  const steps: string[] = [];
  const navigateTo = vi.fn<NavigateTo>((path) => void steps.push(path));
  const options = {
    navigateTo,
    goBack: () => steps.push('back'),
    canGoBack: () => true,
    navToScheduleWithSingleCompany: true,
  };
  let value = contextOf(steps, auth);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={value}>{children}</AuthContext>
  );
  const hook = renderHookForTest(useSignInFollowUp, options, wrapper);
  return {
    steps,
    navigateTo,
    followUp: hook.current,
    /** Gives the context another value; `steps` lists what is done with that one. */
    update: (changed: Partial<AuthContextValue>) => {
      const laterSteps: string[] = [];
      value = contextOf(laterSteps, changed);
      hook.rerender(options);
      return { steps: laterSteps };
    },
  };
};

const google = (account?: Partial<AccountEntry['account']>) =>
  entryOf(1, { prefs: { sso_required: 'google' }, account });
const saml = (account?: Partial<AccountEntry['account']>) =>
  entryOf(1, { prefs: { sso_required: 'saml' }, account });
const current = (login_method: number) => ({ account: entryOf(9, { account: { login_method } }) });

const OPENED = ['select 1', '/'];
const TO_GOOGLE = ['/sign-in-with-google'];
const TO_MAGIC_LINK = ['/sign-in-with-magic-link-init-screen'];

test.each<[string, AccountEntry[], Partial<AuthContextValue>, string[]]>([
  ['one company', [entryOf(1)], {}, OPENED],
  ['two companies', [entryOf(1), entryOf(2)], {}, ['/company-select']],
  ['no company', [], {}, ['/login']],
  ['Google demanded', [google()], {}, TO_GOOGLE],
  ['Google demanded of the owner', [google({ account_type_id: 1 })], {}, OPENED],
  ['Google demanded and used', [google({ login_method: 2 })], {}, OPENED],
  ['Google demanded and in use', [google()], current(2), OPENED],
  ['single sign-on demanded', [saml()], {}, TO_MAGIC_LINK],
  ['single sign-on demanded of a magic-link user', [saml({ login_method: 4 })], {}, OPENED],
  ['single sign-on demanded, magic link in use', [saml()], current(3), OPENED],
  ['single sign-on demanded after a magic link', [saml()], { signedInType: 'magic' }, OPENED],
  [
    'a company pending for a magic link',
    [entryOf(1), entryOf(2, { account: { login_method: 4 } })],
    { companyToNavigateAfterMagicLink: '2' },
    ['pending null', 'select 2'],
  ],
  [
    'a pending company of another user',
    [entryOf(1), entryOf(2)],
    { companyToNavigateAfterMagicLink: 7, signedInType: 'magic' },
    ['/company-select'],
  ],
])('%s', async (_case, accounts, auth, expected) => {
  const { steps, followUp } = prepare(auth);
  await followUp(accounts);
  expect(steps).toEqual(expected);
});

test('somebody who was signed in already stays where they are, without a pending company', async () => {
  const { steps, followUp } = prepare();
  await followUp([entryOf(1), entryOf(2)], true);
  expect(steps).toEqual([]);
});

test('the Google screen can open the company afterwards, or go back', async () => {
  const { steps, navigateTo, followUp } = prepare();
  await followUp([google()]);
  const [, parameters] = navigateTo.mock.lastCall ?? [];
  await parameters?.signInFollowUp();
  parameters?.onSignInFail();
  expect(steps).toEqual([...TO_GOOGLE, 'select 1', 'back']);
});

test('a selection that fails opens nothing', async () => {
  const { steps, followUp } = prepare({ selectCompany: () => Promise.reject(new Error('No')) });
  await expect(followUp([entryOf(1)])).rejects.toThrow('No');
  expect(steps).toEqual([]);
});

test('it judges by what held before the sign-in, and selects with what holds after it', async () => {
  const before = prepare({ signedInType: 'magic' });
  const { steps } = before.update({ signedInType: 'password' });
  await before.followUp([saml()]);
  expect(before.steps).toEqual(['/']);
  expect(steps).toEqual(['select 1']);
});
