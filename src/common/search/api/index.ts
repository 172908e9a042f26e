export { convertFilterTokenToSearchResolveQuery } from './convertFilterTokenToSearchResolveQuery';
export { convertResolveResultsToSearchResults } from './convertResolveResultsToSearchResults';
export { groupFiltersByLogicalOperator } from './groupFiltersByLogicalOperator';
export { DEFAULT_PAGE_SIZE, queryApi } from './queryApi';
export { formatItem, groupItems } from './remoteItems';
export {
  CATEGORY_TYPE_TO_REMOTE_TYPE,
  FILTER_TYPE_TO_REMOTE_TYPE,
  REMOTE_TYPE_TO_FILTER,
  RESOLVE_RESULT_TO_SEARCH_RESULT,
} from './remoteTypes';
export { resolveApi } from './resolveApi';
export type * from './types';
