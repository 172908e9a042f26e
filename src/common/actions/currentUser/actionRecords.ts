/*
 * Describes the records that change the current user in the store: the user's own fields, the
 * companies, the single sign-on settings and the preferences. One preference travels as `key` and
 * `val`, several as one `prefsObj`.
 */
import type { CurrentUser } from '@/libs/types/currentUser';
import type { UserPreferences } from '@/libs/types/userPreferences';
import type * as types from './actionTypes';

export type UserFetchedAction = {
  type: typeof types.FETCH_USER_SUCCESS;
  user: Partial<CurrentUser>;
};

export type CurrentUserAction =
  | UserFetchedAction
  | { type: typeof types.UPDATE_USER; user: Partial<CurrentUser> }
  | {
      type: typeof types.FETCH_COMPANIES_SUCCESS;
      companies: CurrentUser['myCompanies']['companies'];
    }
  | {
      /**
       * Fetched and updated settings have the same payload, so one shape serves both types.
       */
      type: typeof types.FETCH_COMPANY_SSO_SUCCESS | typeof types.UPDATE_COMPANY_SSO_SUCCESS;
      payload: CurrentUser['companySso'];
    }
  | { type: typeof types.CHANGE_ACCOUNT_OWNER_SUCCESS; payload: Partial<CurrentUser> }
  | { type: typeof types.USER_PREFS_UPDATE; key: string; val: unknown }
  | { type: typeof types.USER_PREFS_MULTI_UPDATE; prefsObj: UserPreferences };
