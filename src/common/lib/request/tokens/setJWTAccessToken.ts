import { fetchedJWT } from '../../../actions/jwt/actionCreators';
import type { TokenFields } from '../../../state/jwt';
import type { TokenThunk } from './types';

/** Stores the tokens of a company that the user signed in to. */
export const setJWTAccessToken =
  ({ accessToken, expiry, refreshToken, currentCompanyId }: TokenFields): TokenThunk<void> =>
  async (dispatch) => {
    dispatch(fetchedJWT({ accessToken, expiry, refreshToken, currentCompanyId }));
  };
