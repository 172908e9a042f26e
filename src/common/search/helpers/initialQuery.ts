import { omit } from '../../lib/records/omit';

/** Keys of a page's query that count only when the address opens the page. */
export const ONLY_INITIAL_QUERY = ['view', 'timetype'] as const;

type Query = Readonly<Record<string, unknown>>;

export const containsInitialQuery = (query: Query): boolean =>
  ONLY_INITIAL_QUERY.some((key) => Boolean(query[key]));

export const cleanQueryFromInitialOnly = <Entries extends Query>(query: Entries) =>
  omit(query, ONLY_INITIAL_QUERY);
