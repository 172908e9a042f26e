import { logger } from '@/libs/logger/logger';
import type { SavedSearches } from '@/libs/types/savedSearches';
import { omitOne } from '../../lib/omit';
import { request } from '../../lib/request/request';
import { requestList } from '../../lib/requestList';
import type { AppThunk } from '../../store/types';
import type {
  SearchSavedSearchesLoadedAction,
  SearchUpdateSavedSearchesAction,
} from './actionRecords';
import { SEARCH_SAVED_SEARCHES_LOADED, SEARCH_UPDATE_SAVED_SEARCHES } from './actionTypes';

/** `search_text` is the JSON text of all searches of the account. */
type SavedSearchesRow = { company_id: number; account_id: number; search_text: string };

const RESOURCE = 'searches';

export const savedSearchesLoadedAction = Object.assign(
  (payload: SavedSearches): SearchSavedSearchesLoadedAction => ({
    type: SEARCH_SAVED_SEARCHES_LOADED,
    payload,
  }),
  { type: SEARCH_SAVED_SEARCHES_LOADED } as const,
);

/** Rejects when the request fails. */
export const fetchSavedSearches = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const rows = await requestList<SavedSearchesRow>(RESOURCE);
  const { cid, admin_id } = getState().currentUser;
  const row = rows.find(
    ({ company_id, account_id }) => company_id === cid && account_id === admin_id,
  );
  if (!row) return;
  try {
    dispatch(savedSearchesLoadedAction(JSON.parse(row.search_text)));
  } catch (error) {
    logger.error(`Error parsing saved searches for user ${admin_id}`, error);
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
    const search_text = JSON.stringify(savedSearches);
    await request.post(RESOURCE, { search_text }, { version: 'f3' });
  };
