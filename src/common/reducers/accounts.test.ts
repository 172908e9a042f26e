/*
 * Runs the accounts reducer on a state of two accounts and checks both the values and the identity
 * of what comes back. Identity matters because the reducer signals "nothing changed" by returning
 * the same object, which `toBe` detects and `toEqual` would not.
 */
import { expect, test } from 'vitest';
import type { Account } from '@/libs/types/account';
import type { AccountsState } from '../state/accounts';
import accounts from './accounts';

const admin: Account = {
  account_id: 1,
  name: 'Ada',
  email: 'ada@acme.io',
  account_type: 2,
  department_filter: null,
  management_group: { departments: [4], people: [9] },
};
const other: Account = { ...admin, account_id: 2, name: 'Ben' };
const state: AccountsState = { accounts: { 1: admin, 2: other }, loadState: 'LOADED' };

/**
 * Only the first person leads to a stored account: 77 isn't in the state, and the third has no
 * account at all.
 */
const bulkUpdate = (account_type_id: number, access: number) =>
  accounts(state, {
    type: 'people/BULK_UPDATED',
    people: [{ people_id: 4, account_id: 1 }, { people_id: 5, account_id: 77 }, { people_id: 6 }],
    fields: { access: { access, account_type_id, department_filter: [3] } },
  });

// Type 7 appears with two access values: with 1 the management group is emptied, with 2 it stays.
test.each([
  ['a member', 4, 3, { departments: [], people: [] }],
  ['a manager of projects', 7, 1, { departments: [], people: [] }],
  ['a manager of people', 7, 2, admin.management_group],
])('an admin who becomes %s manages as many people as that may', (_what, type, access, group) => {
  const { accounts: updated } = bulkUpdate(type, access);
  expect(updated).toEqual({
    1: {
      ...admin,
      access,
      account_type: type,
      account_type_id: type,
      department_filter: [3],
      management_group: group,
    },
    2: other,
  });
  // The account outside the update must be the same object, not an equal copy.
  expect(updated[2]).toBe(other);
});

test('accounts that a load brings unchanged stay the same records', () => {
  const load = (loaded: AccountsState['accounts']) =>
    accounts(state, { type: 'accounts/LOAD_FINISH', accounts: loaded }).accounts;
  // Both loaded records are fresh copies with equal content, so even the map is kept.
  expect(load({ 1: { ...admin }, 2: { ...other } })).toBe(state.accounts);
  // Ben's new name forces a new map, yet Ada's record in it is still the old object.
  expect(load({ 1: { ...admin }, 2: { ...other, name: 'Eve' } })[1]).toBe(admin);
});

test('changes of accounts touch only these', () => {
  const rename = (account: Partial<Account>) =>
    accounts(state, { type: 'accounts/UPDATE', account });
  expect(rename({ account_id: 1, name: 'Eve' }).accounts).toEqual({
    1: { ...admin, name: 'Eve' },
    2: other,
  });
  expect(rename({ account_id: 1, name: 'Ada' })).toBe(state);
  // Without an id there is no account to change.
  expect(rename({ name: 'Eve' })).toBe(state);
  const deleted = accounts(state, { type: 'accounts/DELETE', account: { account_id: 1 } });
  expect(deleted.accounts).toEqual({ 2: other });
});
