import type { SavedSearches } from '@/libs/types/savedSearches';
import type { SearchContext } from '@/libs/types/searchContext';
import type { FilterToken } from '@/libs/types/searchTokens';
import type { ReduxState } from '../../state/reduxState';
import type {
  SEARCH_ADD_FILTERS,
  SEARCH_CLEAR_REMOVED_FILTERS,
  SEARCH_CONTEXT_LOAD_FAILED,
  SEARCH_CONTEXT_LOAD_FINISH,
  SEARCH_CONTEXT_LOAD_START,
  SEARCH_DERIVE_CONTEXT,
  SEARCH_REMOVE_ALL_FILTERS,
  SEARCH_REMOVE_FILTER,
  SEARCH_SAVED_SEARCHES_LOADED,
  SEARCH_SERVICE_READY,
  SEARCH_SET_FILTERS,
  SEARCH_SET_NAV_PROJECT,
  SEARCH_SET_PLACEHOLDER,
  SEARCH_UPDATE_SAVED_SEARCHES,
} from './actionTypes';

export type SearchContextLoadFinishAction = {
  type: typeof SEARCH_CONTEXT_LOAD_FINISH;
  context: SearchContext;
  /** Whether the records start afresh from the context. */
  rebuild: boolean;
};

export type SearchDeriveContextAction = {
  type: typeof SEARCH_DERIVE_CONTEXT;
  fullState: ReduxState;
};

export type SearchAddFiltersAction = {
  type: typeof SEARCH_ADD_FILTERS;
  filters?: FilterToken[];
  /** The place of the token that the first filter takes over; absent to append all. */
  editingFilterIndex?: number;
  usePushState?: boolean;
};

export type SearchSetFiltersAction = {
  type: typeof SEARCH_SET_FILTERS;
  filters?: FilterToken[];
  removedFilters?: FilterToken[];
  usePushState?: boolean;
};

export type SearchRemoveFilterAction = { type: typeof SEARCH_REMOVE_FILTER; filter: FilterToken };

export type SearchSavedSearchesLoadedAction = {
  type: typeof SEARCH_SAVED_SEARCHES_LOADED;
  payload: SavedSearches;
};

export type SearchUpdateSavedSearchesAction = {
  type: typeof SEARCH_UPDATE_SAVED_SEARCHES;
  savedSearches: SavedSearches;
};

export type SearchAction =
  | { type: typeof SEARCH_CONTEXT_LOAD_START }
  | { type: typeof SEARCH_CONTEXT_LOAD_FAILED }
  | SearchContextLoadFinishAction
  | SearchDeriveContextAction
  | SearchAddFiltersAction
  | SearchSetFiltersAction
  | SearchRemoveFilterAction
  | { type: typeof SEARCH_REMOVE_ALL_FILTERS }
  | { type: typeof SEARCH_CLEAR_REMOVED_FILTERS }
  | { type: typeof SEARCH_SET_PLACEHOLDER; placeholder: string }
  | { type: typeof SEARCH_SET_NAV_PROJECT; navProject?: number }
  | { type: typeof SEARCH_SERVICE_READY };
