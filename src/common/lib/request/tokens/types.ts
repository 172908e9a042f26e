import type { CurrentUser } from '@/libs/types/currentUser';
import type { AccessTokenReply } from '@/libs/types/tokenReply';
import type { AppThunk } from '../../../state/appThunk';
import type { JwtState } from '../../../state/jwt';

/** What the token operations read of the store. */
export type TokenStoreState = {
  jwt: JwtState;
  currentUser: Partial<Pick<CurrentUser, 'cid' | 'shared_link_view'>>;
};

export type TokenThunk<Result> = AppThunk<Promise<Result>, TokenStoreState>;

/** The service's reply; without values when it gave no token. */
export type RenewalReply = { token: Partial<AccessTokenReply['token']> };
