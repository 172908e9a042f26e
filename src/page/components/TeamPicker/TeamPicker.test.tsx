import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import type { AccountEntry } from '@/libs/types/accountEntry';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { AuthContext } from '@/page/contexts/auth/AuthContext';
import { entryOf } from '@/page/contexts/auth/testing/entryOf';
import type { AuthContextValue } from '@/page/contexts/auth/types';
import { renderInKit } from '@/ui/testing/renderInKit';
import { TeamPicker } from '.';

const FAILED = /couldn’t be opened/;

const openPicker = (accounts: AccountEntry[], auth: Partial<AuthContextValue> = {}) => {
  const selectCompany = vi.fn<AuthContextValue['selectCompany']>().mockResolvedValue();
  const onTeamSelected = vi.fn();
  const setCompanyToNavigateAfterMagicLink = vi.fn();
  const value = {
    accounts,
    account: null,
    signedInType: null,
    selectCompany,
    setLoadingCompany: vi.fn(),
    setCompanyToNavigateAfterMagicLink,
    ...auth,
  } as Partial<AuthContextValue> as AuthContextValue;
  const { user } = renderInKit(
    <AuthContext value={value}>
      <TeamPicker isSwitchingTeams onTeamSelected={onTeamSelected} />
    </AuthContext>,
  );
  const pick = (companyId: number) =>
    user.click(screen.getByRole('button', { name: new RegExp(`^Company ${companyId}`) }));
  return { selectCompany, onTeamSelected, setCompanyToNavigateAfterMagicLink, pick };
};

test('a team is selected once, however often it is clicked', async () => {
  const { selectCompany, onTeamSelected, pick } = openPicker([entryOf(1), entryOf(2)]);
  await pick(2);
  await pick(2);
  expect(selectCompany.mock.calls).toEqual([[2, true]]);
  expect(onTeamSelected.mock.calls).toEqual([[2]]);
});

test('a team that could not be opened can be tried again', async () => {
  const { selectCompany, onTeamSelected, pick } = openPicker([entryOf(1), entryOf(2)]);
  selectCompany.mockRejectedValueOnce(new Error('No connection'));
  await pick(2);
  await screen.findByText(FAILED);
  expect(onTeamSelected).not.toHaveBeenCalled();

  await pick(2);
  expect(screen.queryByText(FAILED)).toBeNull();
  expect(onTeamSelected.mock.calls).toEqual([[2]]);
});

test('a team that takes long to open says so', async () => {
  openPicker([entryOf(1), entryOf(2)], { loadingCompany: 2 });
  expect(screen.queryByRole('status')).toBeNull();
  await screen.findByText('Opening Company 2…');
});

test('of two choices in a hurry the later one counts', async () => {
  const { selectCompany, onTeamSelected, pick } = openPicker([entryOf(1), entryOf(2)]);
  const { promise, resolve } = promiseWithResolvers();
  selectCompany.mockReturnValueOnce(promise.then(() => Promise.reject(new Error('Overtaken'))));
  await pick(1);
  await pick(2);
  resolve();
  await pick(2);
  expect(screen.queryByText(FAILED)).toBeNull();
  expect(onTeamSelected.mock.calls).toEqual([[2]]);
});

test.each([
  ['google', {}, {}, /^Company 1 needs you to sign in with Google/],
  ['google', { account_type_id: AccountType.AccountOwner }, {}, null],
  ['google', {}, { account: entryOf(9, { account: { login_method: 2 } }) }, null],
  ['saml', {}, {}, /^Company 1 needs single sign-on/],
  ['saml', {}, { signedInType: 'magic' }, null],
] as const)('a team that demands "%s" (%#)', async (sso, account, auth, demand) => {
  const isOpened = demand === null;
  const entry = entryOf(1, { prefs: { sso_required: sso }, account });
  const picker = openPicker([entry, entryOf(2)], auth);
  await picker.pick(1);
  expect(picker.selectCompany).toHaveBeenCalledTimes(isOpened ? 1 : 0);
  if (demand) expect(screen.getByRole('alert').textContent).toMatch(demand);
  const isPending = sso === 'saml' && !isOpened;
  expect(picker.setCompanyToNavigateAfterMagicLink.mock.calls).toEqual(isPending ? [[1]] : []);
});

test('a card counts projects and people, and names four of them', () => {
  const [one, many] = [entryOf(1), entryOf(2)];
  Object.assign(one.company, { people_count: '1' });
  Object.assign(many.company, {
    project_count: 0,
    people_count: 6,
    accounts: { list: ['A', 'B', 'C', 'D', 'E', 'F'].map((name) => ({ name })) },
  });
  openPicker([one, many]);
  screen.getByText('1 Project / 1 Person');
  screen.getByText('0 Projects / 6 People');
  screen.getByText('+2');
});
