import type { SavedSearches } from '@/libs/types/savedSearches';
import * as service from '../../api3/savedSearches';
import { logFailure } from '../../lib/logFailure';
import { omitOne } from '../../lib/records/omit';
import type { AppThunk } from '../../state/appThunk';
import type {
  SearchSavedSearchesLoadedAction,
  SearchUpdateSavedSearchesAction,
} from './actionRecords';
import { SEARCH_SAVED_SEARCHES_LOADED, SEARCH_UPDATE_SAVED_SEARCHES } from './actionTypes';

export const savedSearchesLoadedAction = Object.assign(
  (payload: SavedSearches): SearchSavedSearchesLoadedAction => ({
    type: SEARCH_SAVED_SEARCHES_LOADED,
    payload,
  }),
  { type: SEARCH_SAVED_SEARCHES_LOADED } as const,
);

/** Rejects when the request fails. */
export const fetchSavedSearches = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const rows = await service.fetchSavedSearches();
  const { cid, admin_id } = getState().currentUser;
  const row = rows.find(
    ({ company_id, account_id }) => company_id === cid && account_id === admin_id,
  );
  if (!row) return;
  try {
    dispatch(savedSearchesLoadedAction(JSON.parse(row.search_text)));
  } catch (error) {
    logFailure(`Error parsing saved searches for user ${admin_id}`, error);
  }
};

/** The store forgets the search at once; the caller learns whether the service does. */
export const deleteSearch =
  (name: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState().currentUser.savedSearches ?? {};
    const savedSearches = omitOne(before, name);
    dispatch<SearchUpdateSavedSearchesAction>({
      type: SEARCH_UPDATE_SAVED_SEARCHES,
      savedSearches,
    });
    // An empty map was never read from the service; sending it would wipe what is saved there.
    if (Object.keys(before).length === 0) return;
    await service.storeSavedSearches({ search_text: JSON.stringify(savedSearches) });
  };
