/*
 * Types of the actions around search: loading and deriving the context, editing the filters, and
 * keeping the saved searches. `SearchAction` joins those for the context and the filters, while
 * the two for saved searches stand outside it, so a dispatch typed with the union doesn't accept
 * them.
 */
import type { SavedSearches } from '@/libs/types/savedSearches';
import type { SearchContext } from '@/libs/types/searchContext';
import type { FilterToken } from '@/libs/types/searchTokens';
import type { ReduxState } from '../../state/reduxState';
import type * as types from './actionTypes';

export type SearchContextLoadFinishAction = {
  type: typeof types.SEARCH_CONTEXT_LOAD_FINISH;
  context: SearchContext;
  /** Whether the records start afresh from the context. */
  rebuild: boolean;
};

/**
 * Carries the whole state, because a slice's reducer is handed only its own part.
 */
export type SearchDeriveContextAction = {
  type: typeof types.SEARCH_DERIVE_CONTEXT;
  fullState: ReduxState;
};

export type SearchAddFiltersAction = {
  type: typeof types.SEARCH_ADD_FILTERS;
  filters?: FilterToken[];
  /** The place of the token that the first filter takes over; absent to append all. */
  editingFilterIndex?: number;
  usePushState?: boolean;
};

export type SearchSetFiltersAction = {
  type: typeof types.SEARCH_SET_FILTERS;
  filters?: FilterToken[];
  removedFilters?: FilterToken[];
  usePushState?: boolean;
};

/**
 * Names the filter by its token, not by its place in the list.
 */
export type SearchRemoveFilterAction = {
  type: typeof types.SEARCH_REMOVE_FILTER;
  filter: FilterToken;
};

/**
 * Holds the map under `payload`, while the update action below uses `savedSearches`. Both carry
 * the whole map and not a single changed search.
 */
export type SearchSavedSearchesLoadedAction = {
  type: typeof types.SEARCH_SAVED_SEARCHES_LOADED;
  payload: SavedSearches;
};

export type SearchUpdateSavedSearchesAction = {
  type: typeof types.SEARCH_UPDATE_SAVED_SEARCHES;
  savedSearches: SavedSearches;
};

export type SearchAction =
  | { type: typeof types.SEARCH_CONTEXT_LOAD_START }
  | { type: typeof types.SEARCH_CONTEXT_LOAD_FAILED }
  | SearchContextLoadFinishAction
  | SearchDeriveContextAction
  | SearchAddFiltersAction
  | SearchSetFiltersAction
  | SearchRemoveFilterAction
  | { type: typeof types.SEARCH_REMOVE_ALL_FILTERS }
  | { type: typeof types.SEARCH_CLEAR_REMOVED_FILTERS }
  | { type: typeof types.SEARCH_SET_PLACEHOLDER; placeholder: string }
  | { type: typeof types.SEARCH_SET_NAV_PROJECT; navProject?: number }
  | { type: typeof types.SEARCH_SERVICE_READY };
