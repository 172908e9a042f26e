/*
 * Keeps accounts under numeric keys, beside their load state.
 */
import type { Account } from '@/libs/types/account';
import type { LoadState } from '@/libs/types/loadState';

export type AccountsState = {
  accounts: Record<number, Account>;
  loadState: LoadState;
};
