import type { Account } from '@/libs/types/account';
import type {
  ACCOUNTS_DELETE,
  ACCOUNTS_LOAD_FAILED,
  ACCOUNTS_LOAD_FINISH,
  ACCOUNTS_LOAD_START,
  ACCOUNTS_UPDATE,
} from './actionTypes';

export type AccountsAction =
  | { type: typeof ACCOUNTS_LOAD_START }
  | { type: typeof ACCOUNTS_LOAD_FAILED }
  | { type: typeof ACCOUNTS_LOAD_FINISH; accounts: Record<number, Account> }
  | { type: typeof ACCOUNTS_UPDATE; account: Partial<Account> }
  | { type: typeof ACCOUNTS_DELETE; account: Pick<Partial<Account>, 'account_id'> };
