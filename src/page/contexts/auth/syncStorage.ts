import type { AccountEntry } from '@/libs/types/accountEntry';
import { accountDataStorage } from './accountDataStorage';
import type { FreshSignIn, SignedInType } from './types';

type SyncStorageOptions = {
  selectedAccount: AccountEntry;
  refresh_token: string;
  signedInType: SignedInType | null;
  syncReduxStore: (account: AccountEntry, refreshToken: string) => Promise<FreshSignIn>;
  /** Throws where the sign-in must not be stored any more. */
  assertInForce?: () => void;
};

/** Brings the store in line with a company and stores the sign-in that names it. */
export const syncStorage = async ({
  selectedAccount,
  refresh_token,
  signedInType,
  syncReduxStore,
  assertInForce,
}: SyncStorageOptions): Promise<FreshSignIn> => {
  const fresh = await syncReduxStore(selectedAccount, refresh_token);
  assertInForce?.();
  const { accounts, account, refreshToken } = fresh;
  await accountDataStorage.save({
    accounts,
    refreshToken,
    currentCompanyId: account.company.company_id,
    signedInType,
  });
  return fresh;
};
