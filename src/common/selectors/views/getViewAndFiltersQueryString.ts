/*
 * Puts the applied view's id in front of the search bar's filters in one query string. With view 7
 * and no filters the result is 'view=7&', with the ampersand kept.
 */
import { getQueryStringFromFilters } from '../../search/helpers/filterQuery';
import type { ReduxState } from '../../state/reduxState';
import { getCurrentViewId } from './getCurrentViewId';
import type { ViewsPart } from './viewsSlice';

/** The applied view's own filters travel as its id. */
export const getViewAndFiltersQueryString = (
  state: Pick<ReduxState, 'search'> & ViewsPart,
): string => {
  const filters = getQueryStringFromFilters(state.search.filters);
  const id = getCurrentViewId(state);
  return id ? `view=${id}&${filters}` : filters;
};
