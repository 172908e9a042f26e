/*
 * Reduces search actions to the filters in use, the removed ones, the placeholder, the project of
 * the navigation and the derived context with its loading state. Changes to single fields go
 * through `withFields`, which hands back the same state object when nothing differs, so that
 * comparisons by reference see no change. New filter lists are worked out by the helpers of
 * `changeFilters` first. The derived context takes another way, as `getDerivedContext` already
 * returns the same object for unchanged records.
 */
import { deepEqual } from 'fast-equals';
import type { SearchAction } from '../actions/search/actionRecords';
import {
  SEARCH_ADD_FILTERS,
  SEARCH_CLEAR_REMOVED_FILTERS,
  SEARCH_CONTEXT_LOAD_FAILED,
  SEARCH_CONTEXT_LOAD_FINISH,
  SEARCH_CONTEXT_LOAD_START,
  SEARCH_DERIVE_CONTEXT,
  SEARCH_REMOVE_ALL_FILTERS,
  SEARCH_REMOVE_FILTER,
  SEARCH_SERVICE_READY,
  SEARCH_SET_FILTERS,
  SEARCH_SET_NAV_PROJECT,
  SEARCH_SET_PLACEHOLDER,
} from '../actions/search/actionTypes';
import { UNMOUNT_SETTINGS_v2 } from '../actions/settings-legacy/actionTypes';
import { VIEW_APPLIED } from '../actions/views/actionTypes';
import { getFiltersFromQueryString } from '../search/helpers/filterQuery';
import type { SearchState } from '../state/search';
import { addFilters, removeFilter, withoutRepeatedKeys } from './search/changeFilters';
import { EMPTY_CONTEXT } from './search/emptyContext';
import { getDerivedContext } from './search/getDerivedContext';

type HandledAction =
  SearchAction | { type: typeof UNMOUNT_SETTINGS_v2 } | { type: typeof VIEW_APPLIED };

/**
 * The query string is read once, when the module loads. Where there is no `window`, the optional
 * chaining passes `undefined` on instead of throwing.
 */
export const DEFAULT_STATE: SearchState = {
  filters: getFiltersFromQueryString(globalThis.window?.location?.search),
  removedFilters: [],
  _derivedContext: EMPTY_CONTEXT,
  placeholder: '',
  contextState: 'UNLOADED',
};

/** Equal lists stay the same ones, so that nothing is searched again for them. */
const withFields = (state: SearchState, fields: Partial<SearchState>): SearchState => {
  // Fields are compared one by one: with equal `filters` and different `removedFilters`, the new
  // state still holds the old `filters` array.
  const changed = Object.entries(fields).filter(
    ([key, value]) => !deepEqual(state[key as keyof SearchState], value),
  );
  return changed.length > 0 ? { ...state, ...Object.fromEntries(changed) } : state;
};

export const search = (state: SearchState = DEFAULT_STATE, action: HandledAction): SearchState => {
  switch (action.type) {
    case UNMOUNT_SETTINGS_v2:
      return withFields(state, { contextState: 'UNLOADED' });
    case SEARCH_CONTEXT_LOAD_START:
      return withFields(state, { contextState: 'LOADING' });
    case SEARCH_CONTEXT_LOAD_FAILED:
      return withFields(state, { contextState: 'LOAD_FAILED' });
    case SEARCH_CONTEXT_LOAD_FINISH:
    case SEARCH_SERVICE_READY:
      return withFields(state, { contextState: 'LOADED' });
    case SEARCH_DERIVE_CONTEXT: {
      const context = getDerivedContext(action);
      // A comparison by reference is enough here and spares a deep walk through all the tokens and
      // sets of the context.
      return context === state._derivedContext ? state : { ...state, _derivedContext: context };
    }

    case SEARCH_ADD_FILTERS:
      // Without this, `addFilters` would work out the keys of the whole list anew though nothing
      // is added.
      if (!action.filters?.length) return state;
      return withFields(state, { filters: addFilters(state.filters, action) });
    case SEARCH_SET_FILTERS:
      // Both lists are replaced: one that the action leaves out becomes empty instead of staying
      // as it was.
      return withFields(state, {
        filters: withoutRepeatedKeys(action.filters ?? []),
        removedFilters: action.removedFilters ?? [],
      });
    case SEARCH_REMOVE_FILTER:
      return withFields(state, { filters: removeFilter(state.filters, action.filter) });
    // `removedFilters` stay as they are in both cases.
    case VIEW_APPLIED:
    case SEARCH_REMOVE_ALL_FILTERS:
      return withFields(state, { filters: [] });
    case SEARCH_CLEAR_REMOVED_FILTERS:
      return withFields(state, { removedFilters: [] });

    case SEARCH_SET_PLACEHOLDER:
      return withFields(state, { placeholder: action.placeholder });
    case SEARCH_SET_NAV_PROJECT:
      return withFields(state, { navProject: action.navProject });
    default:
      return state;
  }
};
