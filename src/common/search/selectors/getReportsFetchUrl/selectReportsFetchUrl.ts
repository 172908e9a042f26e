import { createSelector } from 'reselect';
import { getProjectsMapRaw } from '../../../selectors/projects/projectsSlice';
import { getMeFilter } from '../../../selectors/search';
import { getActiveFilters } from '../../../selectors/views/getActiveFilters';
import { getSearchDerivedContext } from '../derivedContext';
import { getReportQueryFromFilters } from './getReportQueryFromFilters';
import { buildReportsURL } from './reportsUrl';
import type { ReportSettings } from './types';

/** Where a report page gets its figures; the URL is the report's own. */
export const selectReportsFetchUrl = createSelector(
  [
    getActiveFilters,
    getMeFilter,
    getSearchDerivedContext,
    getProjectsMapRaw,
    (_state: unknown, settings: ReportSettings) => settings,
    (_state: unknown, _settings: ReportSettings, url: string) => url,
  ],
  (filters, isMe, context, projects, settings, url): string =>
    buildReportsURL(url, getReportQueryFromFilters(filters, context, settings, isMe, projects)),
);
