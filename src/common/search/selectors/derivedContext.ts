import type { ReduxState } from '../../state/reduxState';

/** For the search alone; others ask the selectors of what passes the filters. */
export const getSearchDerivedContext = (state: Pick<ReduxState, 'search'>) =>
  state.search._derivedContext;
