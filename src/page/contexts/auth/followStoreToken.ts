/*
 * Carries the access token and expiry from the store's jwt onto the entry of the company in view,
 * then saves the sign-in and dispatches it to the auth state. A check that fails on the way leaves
 * both as they were.
 */
import { getAccountByCompanyId } from '@/common/lib/getAccountByCompanyId';
import type { PublishedStore } from '@/common/lib/pageStore/publishedStore';
import { getCompanyIdOfToken } from '@/common/lib/request/tokens/getCompanyIdOfToken';
import { accountDataStorage } from './accountDataStorage';
import type { AuthStore } from './authStore';

/** Takes a token that the request layer has renewed into the auth state and the stored sign-in. */
export const followStoreToken = (auth: AuthStore, store: PublishedStore): void => {
  const { accounts, account, refreshToken, signedInType } = auth.getState();
  const { accessToken, expiry } = store.getState().jwt;
  // `endSession` leaves expiry 0 in the store, which stops here like a missing token.
  if (!account || !accessToken || !expiry) return;
  const { token, company } = account;
  // Once taken over, the entry holds the store's values, so a repeated call ends here.
  if (expiry === token.exp || accessToken === token.access_token) return;
  // The entry never takes the rights of another company.
  if (getCompanyIdOfToken(accessToken) !== company.company_id) return;
  if (!accountDataStorage.opens(company.company_id, refreshToken)) return;

  const renewed = accounts.map((entry) =>
    entry.company.company_id === company.company_id
      ? { ...entry, token: { ...entry.token, exp: expiry, access_token: accessToken } }
      : entry,
  );
  // Looked up in the renewed list, so `account` and `accounts` share one entry object.
  const selected = getAccountByCompanyId(renewed, company.company_id);
  if (!selected) return;
  void accountDataStorage.save({
    accounts: renewed,
    refreshToken,
    currentCompanyId: company.company_id,
    signedInType,
  });
  auth.dispatch({
    type: 'SET_DATA',
    payload: { accounts: renewed, account: selected, refreshToken, signedInType },
  });
};
