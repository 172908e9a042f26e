export { SearchService, searchService } from './SearchService';
export { searchSelectors } from './searchSelectors';
export { useSearchSelectorWithParams } from './useSearchSelectorWithParams';
export { type SearchWorkerApi, searchWorkerResultMiddleware } from './worker';
