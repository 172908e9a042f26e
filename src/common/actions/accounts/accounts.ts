/*
 * Loads the account list into the store, through a loader that is given the records for start,
 * finish and failure. The list is first keyed by `account_id`, so `[{ account_id: 5, name: 'Ada'
 * }]` is stored as `{ 5: { account_id: 5, name: 'Ada' } }`.
 */
import type { Account } from '@/libs/types/account';
import { api3 } from '../../api3/api3';
import { readList } from '../../api3/helpers/readAnswer';
import { createSliceLoader } from '../../lib/answers/createSliceLoader';
import { keyBy } from '../../lib/keyBy';
import { logFailure } from '../../lib/logFailure';
import type { AccountsAction } from './actionRecords';
import { ACCOUNTS_LOAD_FAILED, ACCOUNTS_LOAD_FINISH, ACCOUNTS_LOAD_START } from './actionTypes';

export const ensureAccountsLoaded = createSliceLoader<AccountsAction, Record<number, Account>>(
  'accounts',
  {
    start: { type: ACCOUNTS_LOAD_START },
    load: async () =>
      keyBy(readList<Account>(await api3.getAllAccounts(), 'accounts'), 'account_id'),
    finish: (accounts) => ({ type: ACCOUNTS_LOAD_FINISH, accounts }),
    fail: { type: ACCOUNTS_LOAD_FAILED },
    report: logFailure,
  },
);
