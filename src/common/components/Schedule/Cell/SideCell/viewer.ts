import { getUser } from '@/common/selectors/currentUser/getUser';
import type { ReduxState } from '@/common/state/reduxState';
import { AccountType } from '@/libs/constants/accounts';
import { SkedZoom } from '@/libs/types/account';

/** Each is a plain value, so that a card isn't drawn anew for other settings of the user. */
export const selectIsMember = (state: ReduxState): boolean =>
  getUser(state).account_tid === AccountType.Member;

/** Whoever follows a shared link may look, and do nothing else. */
export const selectIsSharedLink = (state: ReduxState): boolean =>
  Boolean(getUser(state).shared_link_view);

export const selectIsCompact = (state: ReduxState): boolean =>
  getUser(state).prefs.sked_zoom === SkedZoom.Compact;
