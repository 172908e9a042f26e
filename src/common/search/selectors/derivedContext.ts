import type { SearchState } from '../../state/search';

/** For the search alone; others ask the selectors of what passes the filters. */
export const getSearchDerivedContext = (state: { search: Pick<SearchState, '_derivedContext'> }) =>
  state.search._derivedContext;
