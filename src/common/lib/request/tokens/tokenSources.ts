import { config } from '@/libs/config/config';
import { logger } from '@/libs/logger/logger';
import type { AccessTokenReply, TokenReply } from '@/libs/types/tokenReply';
import { getSharedPageLinkToken } from '@/libs/web/sharedLink';
import { getAccountByCompanyId } from '../../getAccountByCompanyId';
import { getPublishedDispatch } from '../../pageStore/publishedStore';
import { createSend } from '../createSend';
import { tellOfSessionEnd } from '../noSession';
import { createVerbs } from '../verbs';
import type { RenewalReply, TokenThunk } from './types';

const readHeldToken: TokenThunk<string | null> = async (_dispatch, getState) =>
  getState().jwt.accessToken;

/** A renewal goes out with the token that the store holds, so that it never waits for another. */
const { get, post } = createVerbs(createSend(() => getPublishedDispatch()(readHeldToken)));

const FROM_HOST_ROOT = { version: '', hostname: '' } as const;

export const getRefreshToken = ({
  refresh_token,
}: {
  refresh_token: string | null;
}): Promise<TokenReply> => {
  const { requestClientId } = config;
  return post<TokenReply>(
    'token',
    { refresh_token, ...(requestClientId && { client_id: requestClientId }) },
    {
      version: 'f3',
      contentType: 'application/x-www-form-urlencoded',
    },
  );
};

/** A new token for the company, or one without values when the service gives none. */
export const refreshJWTToken = async ({
  refreshToken,
  currentCompanyId,
}: {
  refreshToken: string | null;
  currentCompanyId: number | null;
}): Promise<RenewalReply> => {
  // Since the session has ended; only signing in brings the next one.
  if (!refreshToken) return { token: {} };
  try {
    const { accounts } = await getRefreshToken({ refresh_token: refreshToken });
    const entry = getAccountByCompanyId(accounts, currentCompanyId);
    if (entry)
      return { token: { access_token: entry.token.access_token, expiry: entry.token.exp } };
    // The user was taken out of the company; no list at all says nothing of it.
    if (accounts) tellOfSessionEnd({ refreshToken, companyId: currentCompanyId });
  } catch {
    // The renewal reports its failure by the missing token.
  }
  return { token: {} };
};

/** None on a page that was not opened from a shared link. */
export const exchangeShareLinkToken = (): Promise<AccessTokenReply> | undefined => {
  const token = getSharedPageLinkToken();
  if (!token) {
    logger.info('Token not found in window location');
    return undefined;
  }
  return post<AccessTokenReply>('share-api/exchange-token', { token }, { ...FROM_HOST_ROOT });
};

export const requestJWTWithCookie = (): Promise<AccessTokenReply> =>
  get<AccessTokenReply>('getJWToken', {}, { ...FROM_HOST_ROOT });
