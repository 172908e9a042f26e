/*
 * Writes the dates and blocks of a report query as name and value pairs, and joins such pairs to a
 * base URL.
 */
import { formatDate } from '@/libs/dates/formatDate';
import type { QueryPair, ReportQuery, ReportSettings } from './types';

/**
 * Month first: "2025-03-07" becomes "03-07-2025".
 */
const toDayText = (date: Date | string) => formatDate(date, 'MM-dd-yyyy');

export const getAsQuerystringTuple = (
  queries: ReportQuery,
  { endDate, startDate }: Pick<ReportSettings, 'endDate' | 'startDate'>,
): QueryPair[] => [
  ['end_date', toDayText(endDate)],
  ['start_date', toDayText(startDate)],
  ['query', JSON.stringify(queries)],
];

/** The base URL has to be absolute, and without a query of its own. */
export const buildReportsURL = (baseUrl: string, reportQuery: readonly QueryPair[]): string => {
  const url = new URL(baseUrl);
  // encodeURIComponent writes a space as %20, where URLSearchParams would write a plus.
  url.search = reportQuery.map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&');
  return url.toString();
};
