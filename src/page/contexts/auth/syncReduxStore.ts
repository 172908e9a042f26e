import { setCompanyPrefs } from '@/common/actions/companyPrefs/companyPrefs';
import { setUserFromAccountData } from '@/common/actions/currentUser/user';
import { api3 } from '@/common/api3/api3';
import { getAccountByCompanyId } from '@/common/lib/getAccountByCompanyId';
import { logFailure } from '@/common/lib/logFailure';
import type { PublishedStore } from '@/common/lib/pageStore/publishedStore';
import { setJWTAccessToken } from '@/common/lib/request/tokens/setJWTAccessToken';
import type { AccountEntry } from '@/libs/types/accountEntry';
import type { AssertInForce } from './turns';
import type { FreshSignIn } from './types';

const addDetail = async (entry: AccountEntry, id: number): Promise<AccountEntry> => {
  try {
    const detail = await api3.getAccount({ id });
    return { ...entry, account: { ...entry.account, ...detail } };
  } catch (error) {
    logFailure(error);
    return entry;
  }
};

/** The user's companies as the service has them now, asked for with the rights in the store. */
export const fetchEntries = async (
  companyId: number,
  refreshToken: string,
  assertInForce: AssertInForce,
): Promise<FreshSignIn> => {
  const { accounts } = await api3.refreshToken({ refresh_token: refreshToken });
  assertInForce();
  const account = getAccountByCompanyId(accounts, companyId);
  if (!account) throw new Error(`Unable to find account for company id "${companyId}"`);
  return { accounts, account, refreshToken };
};

/**
 * Brings the store in line with one company of the user, all of it fetched anew. Another day in view
 * keeps its store and its token until the service has answered: `leaveDay` then empties the store.
 */
export const syncReduxStore = async (
  { dispatch }: PublishedStore,
  currentAccount: AccountEntry,
  refreshToken: string,
  assertInForce: AssertInForce,
  leaveDay?: () => void,
): Promise<FreshSignIn> => {
  const companyId = currentAccount.company.company_id;
  const storeToken = ({ token }: AccountEntry) =>
    dispatch(
      setJWTAccessToken({
        accessToken: token.access_token,
        expiry: token.exp,
        refreshToken,
        currentCompanyId: companyId,
      }),
    );

  // The refresh goes out with the token that the store holds, be it expired.
  if (!leaveDay) storeToken(currentAccount);
  const { accounts, account: entry } = await fetchEntries(companyId, refreshToken, assertInForce);
  if (leaveDay) {
    leaveDay();
    storeToken(entry);
  }

  const account = await addDetail(entry, currentAccount.account.id);
  assertInForce();
  storeToken(account);
  const prefs = await api3.getUserPrefs();
  assertInForce();
  await dispatch(setUserFromAccountData({ ...account, prefs }));
  dispatch(setCompanyPrefs(account.company.company_prefs));
  return {
    accounts: accounts.map((each) => (each === entry ? account : each)),
    account,
    refreshToken,
  };
};
