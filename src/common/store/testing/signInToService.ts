import { PASSWORD, SIGN_INS } from '../../../../dev/service/company/signIns';
import { fetchedJWT } from '../../actions/jwt/actionCreators';
import { api3 } from '../../api3/api3';
import { createTestStore } from './createTestStore';

/** A test store with the tokens that the running stand-in of the service gave the account. */
export const signInToService = async (username = SIGN_INS[0]?.email ?? '') => {
  const store = createTestStore();
  const { accounts, refresh_token: refreshToken } = await api3.mobileSignInWithPassword({
    username,
    password: PASSWORD,
  });
  const [entry] = accounts;
  if (!entry) throw new Error('The account belongs to no company');
  const { access_token: accessToken, exp: expiry } = entry.token;
  const currentCompanyId = entry.company.company_id;
  store.dispatch(fetchedJWT({ accessToken, refreshToken, expiry, currentCompanyId }));
  return store;
};
