import { getField } from '@/libs/utils/records';
import { getPublishedDispatch } from '../pageStore/publishedStore';
import { rememberSession } from '../request/sessionCaches';
import { getJWTAccessToken } from '../request/tokens/getJWTAccessToken';

/**
 * Sends a request again that the service refused for its access token: on a machine whose clock is
 * behind, a token that has run out still looks good.
 */
export const withRenewedToken = async <Reply>(send: () => Promise<Reply>): Promise<Reply> => {
  const isSameSession = rememberSession();
  try {
    return await send();
  } catch (failure) {
    const isRefused = getField(failure, 'statusCode') === 401 && isSameSession();
    const isRenewed = isRefused && (await getPublishedDispatch()(getJWTAccessToken(true)));
    // The second request would go out in the name of whoever has signed in meanwhile.
    if (!isRenewed || !isSameSession()) throw failure;
    return send();
  }
};
