export { addParentDepartmentToCandidates, getOrderedDepartments } from './departmentTree';
export { getCategoryTotalSize } from './getCategoryTotalSize';
export { getPersonStatuses } from './getPersonStatuses';
export { getSearchAutocompleteResults } from './getSearchAutocompleteResults';
export { isCandidateVisibleForUser } from './isCandidateVisibleForUser';
export { isRemoteResultVisibleForUser } from './isRemoteResultVisibleForUser';
export { truncateCandidates } from './truncateCandidates';
export type * from './types';
