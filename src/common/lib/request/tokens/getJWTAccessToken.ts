import { handleFail } from '../handleFail';
import { rememberSession } from '../sessionCaches';
import { fetchJWT } from './fetchJWT';
import { getCompanyIdOfToken } from './getCompanyIdOfToken';
import { isExpired } from './isExpired';
import type { TokenStoreState, TokenThunk } from './types';

const WRONG_COMPANY =
  'Sorry, we were unable to complete that last action. Please reload this page and try again.';

const isOfAnotherCompany = (token: string | null, { currentUser, jwt }: TokenStoreState) => {
  const companyId = getCompanyIdOfToken(token);
  if (!currentUser.cid || companyId === undefined) return false;
  // While the user changes companies, the tokens are the new company's before the user record is.
  return companyId !== Number(currentUser.cid) && companyId !== Number(jwt.currentCompanyId);
};

/** Resolves with a valid access token, or none when none can be had; never rejects. */
export const getJWTAccessToken =
  (force = false, isRefreshing = false): TokenThunk<string | null> =>
  async (dispatch, getState) => {
    const isSameSession = rememberSession();
    const { accessToken, expiry } = getState().jwt;
    const isRenewalDue = !isRefreshing && (force || !accessToken || isExpired(expiry));
    const token = isRenewalDue ? await dispatch(fetchJWT()) : accessToken;
    if (isSameSession() && isOfAnotherCompany(token, getState())) handleFail(null, WRONG_COMPANY);
    return token;
  };
