/*
 * Ties each accounts action type to the data it carries, so that a check of `type` tells the
 * compiler which fields exist.
 */
import type { Account } from '@/libs/types/account';
import type * as types from './actionTypes';

export type AccountsAction =
  | { type: typeof types.ACCOUNTS_LOAD_START }
  | { type: typeof types.ACCOUNTS_LOAD_FAILED }
  | { type: typeof types.ACCOUNTS_LOAD_FINISH; accounts: Record<number, Account> }
  | { type: typeof types.ACCOUNTS_UPDATE; account: Partial<Account> }
  | { type: typeof types.ACCOUNTS_DELETE; account: Pick<Partial<Account>, 'account_id'> };
