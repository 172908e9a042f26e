/*
 * Keeps the accounts by id together with the state of their loading. Single updates and bulk
 * updates of people both end in `storeAccounts`, which returns the old state when no record
 * differs, so subscribers see a new object only for a real change. A bulk update names people, not
 * accounts, and reaches the accounts through each person's `account_id`.
 */
import type { Account, ManagementGroup } from '@/libs/types/account';
import type { AccountsAction } from '../actions/accounts/actionRecords';
import {
  ACCOUNTS_DELETE,
  ACCOUNTS_LOAD_FAILED,
  ACCOUNTS_LOAD_FINISH,
  ACCOUNTS_LOAD_START,
  ACCOUNTS_UPDATE,
} from '../actions/accounts/actionTypes';
import type { PeopleBulkFields, PeopleBulkUpdatedAction } from '../actions/people/actionRecords';
import { PEOPLE_BULK_UPDATED } from '../actions/people/actionTypes';
import { checkIsPeopleManager } from '../lib/acl/access';
import { omitOne } from '../lib/records/omit';
import { replaceRecords, storeRecords } from '../lib/records/storeRecords';
import type { AccountsState } from '../state/accounts';

const DEFAULT_STATE: AccountsState = { accounts: {}, loadState: 'UNLOADED' };
/**
 * Shared by all accounts that lose their group, so it must not be changed in place.
 */
const NOBODY: ManagementGroup = { departments: [], people: [] };

const storeAccounts = (state: AccountsState, changed: AccountsState['accounts']): AccountsState => {
  const accounts = storeRecords(state.accounts, changed);
  // storeRecords hands back the very same map when nothing in it changed.
  return accounts === state.accounts ? state : { ...state, accounts };
};

const applyBulkFields = (
  account: Account,
  { access, management_group }: PeopleBulkFields,
): Account => {
  let updated = account;
  if (access) {
    const { account_type_id, department_filter } = access;
    updated = {
      ...updated,
      access: access.access,
      account_type: account_type_id,
      account_type_id,
      department_filter,
    };
    // Judged by the new access, not the old. The assignment goes to the copy made just above, so
    // the record in the state isn't touched.
    if (!checkIsPeopleManager(updated)) updated.management_group = NOBODY;
  }
  // Comes after the access step, so a group sent along with new access is laid over the emptied
  // one instead of being wiped.
  if (management_group) {
    // NOBODY fills in for an account without a group. A partial change keeps the other list: {
    // people: [5] } on departments [4] and people [9] gives departments [4] and people [5].
    const group = { ...NOBODY, ...updated.management_group, ...management_group };
    updated = { ...updated, management_group: group };
  }
  return updated;
};

const applyBulkUpdate = (state: AccountsState, { people, fields }: PeopleBulkUpdatedAction) => {
  // Other bulk fields of people have no counterpart in the accounts.
  if (!fields.access && !fields.management_group) return state;
  const updated: AccountsState['accounts'] = {};
  for (const { account_id = 0 } of people) {
    // Accounts that aren't in the state are skipped, not created.
    const account = state.accounts[account_id];
    if (account) updated[account_id] = applyBulkFields(account, fields);
  }
  return storeAccounts(state, updated);
};

const updateAccount = (state: AccountsState, account: Partial<Account>): AccountsState => {
  const { account_id } = account;
  if (!account_id) return state;
  // The action's fields win over the stored ones; for an unknown id they make up the whole record.
  const updated = { ...state.accounts[account_id], ...account } as Account;
  return storeAccounts(state, { [account_id]: updated });
};

const accounts = (
  state: AccountsState = DEFAULT_STATE,
  action: AccountsAction | PeopleBulkUpdatedAction,
): AccountsState => {
  switch (action.type) {
    case ACCOUNTS_LOAD_START:
      return { ...state, loadState: 'LOADING' };
    case ACCOUNTS_LOAD_FINISH:
      return { accounts: replaceRecords(state.accounts, action.accounts), loadState: 'LOADED' };
    case ACCOUNTS_LOAD_FAILED:
      // A failed load also discards the accounts held so far.
      return { accounts: {}, loadState: 'LOAD_FAILED' };
    case ACCOUNTS_UPDATE:
      return updateAccount(state, action.account);
    case ACCOUNTS_DELETE: {
      const { account_id } = action.account;
      if (!account_id || !state.accounts[account_id]) return state;
      return { ...state, accounts: omitOne(state.accounts, account_id) };
    }
    case PEOPLE_BULK_UPDATED:
      return applyBulkUpdate(state, action);
    default:
      return state;
  }
};

export default accounts;
