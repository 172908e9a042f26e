/*
 * Keeps the signed-in user's record together with preferences, saved searches, companies and
 * single sign-on data. Every action runs through reduce, which builds a candidate state, and
 * currentUser then compares that candidate with the held one and returns the held object if
 * nothing differs. The branches can therefore build new objects freely. Preferences are merged key
 * by key, while companies, sign-on data and saved searches are replaced whole.
 */
import { deepEqual } from 'fast-equals';
import { config } from '@/libs/config/config';
import type { CurrentUser } from '@/libs/types/currentUser';
import type { UserPreferences } from '@/libs/types/userPreferences';
import { getIsCurrentPageASharedLink } from '@/libs/web/sharedLink';
import type {
  CompanyPrefsPatchedAction,
  CompanyPrefsSavedAction,
} from '../actions/companyPrefs/actionRecords';
import { UPDATE_COMPANY_PREFS_SUCCESS } from '../actions/companyPrefs/actionTypes';
import type { CurrentUserAction } from '../actions/currentUser/actionRecords';
import {
  CHANGE_ACCOUNT_OWNER_SUCCESS,
  FETCH_COMPANIES_SUCCESS,
  FETCH_COMPANY_SSO_SUCCESS,
  FETCH_USER_SUCCESS,
  UPDATE_COMPANY_SSO_SUCCESS,
  UPDATE_USER,
  USER_PREFS_MULTI_UPDATE,
  USER_PREFS_UPDATE,
} from '../actions/currentUser/actionTypes';
import type {
  SearchContextLoadFinishAction,
  SearchSavedSearchesLoadedAction,
  SearchUpdateSavedSearchesAction,
} from '../actions/search/actionRecords';
import {
  SEARCH_CONTEXT_LOAD_FINISH,
  SEARCH_SAVED_SEARCHES_LOADED,
  SEARCH_UPDATE_SAVED_SEARCHES,
} from '../actions/search/actionTypes';
import { getIsSharedLinkViewForSingleProject } from '../lib/rights/getIsSharedLinkViewForSingleProject';
import type { CurrentUserState } from '../state/currentUser';

type HandledAction =
  | CurrentUserAction
  | CompanyPrefsPatchedAction
  | CompanyPrefsSavedAction
  | SearchSavedSearchesLoadedAction
  | SearchContextLoadFinishAction
  | SearchUpdateSavedSearchesAction;

/** A shared link can name the height of its rows. */
const getSharedLinkPrefs = (): UserPreferences => {
  // Outside a browser there is no window, and the optional chain then ends in the empty list. One
  // digit is captured, as a string, so '0' is truthy below and gives a zoom of 0.
  const [, zoom] = globalThis.window?.location?.search.match(/sz=(\d)/) ?? [];
  return zoom ? { sked_zoom: Number(zoom) } : {};
};

/**
 * A function and not a constant, so that the address and the locale are read when the state is
 * first needed, not on import.
 */
export const getDefaultState = (): CurrentUserState => {
  const isSharedLink = getIsCurrentPageASharedLink();
  return {
    shared_link_view: isSharedLink,
    prefs: isSharedLink ? getSharedLinkPrefs() : {},
    savedSearches: {},
    companySso: {},
    accountLoaded: false,
    myCompanies: { companies: [] },
    locale: config.locale,
  };
};

const mergeUser = (state: CurrentUserState, user: Partial<CurrentUser>): CurrentUserState => {
  const { sked_view_type: savedViewType, ...prefs } = user.prefs ?? {};
  // The merged prefs come after the user's fields, or user.prefs would replace the held ones
  // whole. Both objects are new, so setting the view type below does not touch the old state.
  const merged = { ...state, ...user, prefs: { ...state.prefs, ...prefs } };
  // The view that was saved last is no reason to leave the one that is open.
  if (getIsSharedLinkViewForSingleProject(user)) merged.prefs.sked_view_type = 'projects';
  return merged;
};

/**
 * Unlike mergeUser, this lets sked_view_type through, so a direct preference update can change the
 * open view.
 */
const withPrefs = (state: CurrentUserState, prefs: UserPreferences): CurrentUserState => ({
  ...state,
  prefs: { ...state.prefs, ...prefs },
});

const reduce = (state: CurrentUserState, action: HandledAction): CurrentUserState => {
  switch (action.type) {
    case FETCH_USER_SUCCESS:
    case UPDATE_USER:
      return mergeUser(state, action.user);
    case FETCH_COMPANIES_SUCCESS:
      return { ...state, myCompanies: { companies: action.companies } };
    case FETCH_COMPANY_SSO_SUCCESS:
    case UPDATE_COMPANY_SSO_SUCCESS:
      return { ...state, companySso: action.payload };
    case UPDATE_COMPANY_PREFS_SUCCESS: {
      // Without noRequest the payload is not read at all, and an empty name counts as none.
      const companyName = action.noRequest && action.payload.company_name;
      return companyName ? { ...state, company_name: String(companyName) } : state;
    }
    case CHANGE_ACCOUNT_OWNER_SUCCESS:
      return { ...state, ...action.payload };
    case USER_PREFS_UPDATE:
      return withPrefs(state, { [action.key]: action.val });
    case USER_PREFS_MULTI_UPDATE:
      return withPrefs(state, action.prefsObj);
    case SEARCH_SAVED_SEARCHES_LOADED:
      return { ...state, savedSearches: action.payload };
    case SEARCH_CONTEXT_LOAD_FINISH:
      return { ...state, savedSearches: action.context.savedSearches };
    case SEARCH_UPDATE_SAVED_SEARCHES:
      return { ...state, savedSearches: action.savedSearches };
    default:
      return state;
  }
};

const currentUser = (
  state: CurrentUserState = getDefaultState(),
  action: HandledAction,
): CurrentUserState => {
  const next = reduce(state, action);
  // Keeping the old reference lets code that compares by identity see that nothing changed.
  return deepEqual(state, next) ? state : next;
};

export default currentUser;
