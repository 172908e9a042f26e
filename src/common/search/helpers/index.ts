export { normalize } from '../../lib/normalize';
export * from './constants';
export { getFiltersFromQueryString, getQueryStringFromFilters } from './filterQuery';
export { getValueAndOpFromEncodedStr, getValueAndOpFromStr } from './getValueAndOpFromStr';
export {
  cleanQueryFromInitialOnly,
  containsInitialQuery,
  ONLY_INITIAL_QUERY,
} from './initialQuery';
export { isFilteredBySinglePerson } from './isFilteredBySinglePerson';
export { isAnd, isNot, isOp, isOr, OPERATOR_PRIMITIVES } from './operators';
export { savedSearchesToFilters } from './savedSearchesToFilters';
