export { addGlobalFilters } from './addGlobalFilters';
export { getReportQueryFromFilters } from './getReportQueryFromFilters';
export { parsePersonType } from './parsePersonType';
export { parseProjectStatus } from './parseProjectStatus';
export { parseTaskStatus, parseTimeOffStatus } from './parseStatuses';
export { buildReportsURL, getAsQuerystringTuple } from './reportsUrl';
export { selectReportsFetchUrl } from './selectReportsFetchUrl';
export { toArray } from './toArray';
export type * from './types';
