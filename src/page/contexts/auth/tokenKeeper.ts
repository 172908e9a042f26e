import type { PublishedStore } from '@/common/lib/pageStore/publishedStore';
import { setJWTAccessToken } from '@/common/lib/request/tokens/setJWTAccessToken';
import type { TokenFields } from '@/common/state/jwt';

/** Keeps the tokens of the company in view while another one is tried. */
export const createTokenKeeper = ({ dispatch, getState }: PublishedStore) => {
  let kept: TokenFields | undefined;
  let latestTry: symbol | undefined;

  return {
    /** After a failure the company in view would else go on with the rights of the other one. */
    tryCompany: async <Result>(companyId: number, open: () => Promise<Result>): Promise<Result> => {
      const { accessToken, refreshToken, currentCompanyId, expiry } = getState().jwt;
      if (accessToken) kept ??= { accessToken, refreshToken, currentCompanyId, expiry };
      const thisTry = Symbol();
      latestTry = thisTry;
      const isLatest = () => thisTry === latestTry;
      try {
        return await open();
      } catch (error) {
        if (isLatest() && kept && getState().jwt.currentCompanyId === companyId) {
          dispatch(setJWTAccessToken(kept));
        }
        throw error;
      } finally {
        if (isLatest()) kept = undefined;
      }
    },
    /** At the sign-out; the next user must not get them. */
    forget: () => {
      kept = undefined;
    },
  };
};
