import type { CurrentUser } from '@/libs/types/currentUser';
import type { UserPreferences } from '@/libs/types/userPreferences';
import type {
  CHANGE_ACCOUNT_OWNER_SUCCESS,
  FETCH_COMPANIES_SUCCESS,
  FETCH_COMPANY_SSO_SUCCESS,
  FETCH_USER_SUCCESS,
  UPDATE_COMPANY_SSO_SUCCESS,
  UPDATE_USER,
  USER_PREFS_MULTI_UPDATE,
  USER_PREFS_UPDATE,
} from './actionTypes';

export type UserFetchedAction = { type: typeof FETCH_USER_SUCCESS; user: Partial<CurrentUser> };

export type CurrentUserAction =
  | UserFetchedAction
  | { type: typeof UPDATE_USER; user: Partial<CurrentUser> }
  | { type: typeof FETCH_COMPANIES_SUCCESS; companies: CurrentUser['myCompanies']['companies'] }
  | {
      type: typeof FETCH_COMPANY_SSO_SUCCESS | typeof UPDATE_COMPANY_SSO_SUCCESS;
      payload: CurrentUser['companySso'];
    }
  | { type: typeof CHANGE_ACCOUNT_OWNER_SUCCESS; payload: Partial<CurrentUser> }
  | { type: typeof USER_PREFS_UPDATE; key: string; val: unknown }
  | { type: typeof USER_PREFS_MULTI_UPDATE; prefsObj: UserPreferences };
