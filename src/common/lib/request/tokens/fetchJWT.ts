import { config } from '@/libs/config/config';
import { fetchedJWT } from '../../../actions/jwt/actionCreators';
import { GET_JWT, GET_JWT_FAILURE } from '../../../actions/jwt/actionTypes';
import { exchangeShareLinkToken, refreshJWTToken, requestJWTWithCookie } from './tokenSources';
import type { RenewalReply, TokenStoreState, TokenThunk } from './types';

type Renewal = {
  refreshToken: string | null;
  currentCompanyId: number | null;
  reply: Promise<RenewalReply | undefined>;
};

/** The renewal under way, or the last one. */
let latest: Renewal | undefined;

const startRenewal = ({ jwt, currentUser }: TokenStoreState): Renewal => {
  const { refreshToken, currentCompanyId } = jwt;
  const requestToken = async () => {
    if (config.shouldUseRefreshToken) return refreshJWTToken({ refreshToken, currentCompanyId });
    return currentUser.shared_link_view ? exchangeShareLinkToken() : requestJWTWithCookie();
  };
  return { refreshToken, currentCompanyId, reply: requestToken() };
};

/** Obtains a new access token; all who ask during a renewal share it. */
export const fetchJWT = (): TokenThunk<string | null> => async (dispatch, getState) => {
  if (getState().jwt.loadState !== 'LOADING' || !latest) {
    dispatch({ type: GET_JWT });
    latest = startRenewal(getState());
  }
  const renewal = latest;

  /** After a sign-out or a change of company the store belongs to somebody else's tokens. */
  const isOurs = () => {
    const { refreshToken, currentCompanyId } = getState().jwt;
    return (
      renewal === latest &&
      renewal.refreshToken === refreshToken &&
      renewal.currentCompanyId === currentCompanyId
    );
  };

  try {
    const reply = await renewal.reply;
    if (!reply?.token) throw new Error('The reply holds no token');
    const { access_token: accessToken = null, expiry = 0 } = reply.token;
    if (config.shouldUseRefreshToken && !(accessToken && expiry)) {
      throw new Error('The token was not renewed');
    }
    if (isOurs()) {
      const { jwt } = getState();
      const isNew = jwt.accessToken !== accessToken || jwt.expiry !== expiry;
      dispatch(fetchedJWT(isNew ? { accessToken, expiry } : {}));
    }
    return accessToken;
  } catch {
    if (isOurs()) dispatch({ type: GET_JWT_FAILURE });
    return null;
  }
};
