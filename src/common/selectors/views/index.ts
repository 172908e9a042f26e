export { getActiveFilters } from './getActiveFilters';
export { getActivePage } from './getActivePage';
export { getActiveSortOptions } from './getActiveSortOptions';
export { getAllActiveSearchFilters } from './getAllActiveSearchFilters';
export { getCurrentViewId } from './getCurrentViewId';
export { getIsUniqueViewName } from './getIsUniqueViewName';
export { getUserHasInteractedWithViews } from './getUserHasInteractedWithViews';
export { getViewAndFiltersQueryString } from './getViewAndFiltersQueryString';
export { getViewPathname } from './getViewPathname';
export { isPeopleScheduleType } from './isPeopleScheduleType';
export {
  getCurrentView,
  getCurrentViewContainsMeFilter,
  getCurrentViewFilters,
  getViewById,
  getViewsIsLoading,
  getViewsIsLoadingFailed,
  getViewsList,
  getViewsLoadState,
  isViewApplied,
} from './views';
