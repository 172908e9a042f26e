import { rememberSession } from '../lib/request/sessionCaches';
import {
  fillLookupCache,
  getLookupCacheKey,
  lookupQueryClient,
  type SearchItem,
} from './helpers/lookupCache';
import { getLookupAlg, getQueryAlg } from './helpers/searchAlgorithm';
import { MakeRequestPagination, makeRequest } from './makeRequest/makeRequest';
import type { PagedResult } from './makeRequest/types';
import { Resources } from './Resources';

export type SearchQuery = {
  query: string;
  filter?: { key: 'category'; value: string };
  pagination?: { page: number; pageSize: number };
};

/** A grouped filter expression, and the context of the search so far. */
export type SearchExpression = { query: unknown; context?: unknown };

export type SearchResolution = { contextId: string; result: unknown };

const VERSION = '1.0.0';

const query = async (data: SearchQuery): Promise<PagedResult<SearchItem>> => {
  const isSameSession = rememberSession();
  const page = await makeRequest<PagedResult<SearchItem>>({
    resource: Resources.SearchAutocompleteQuery,
    method: 'POST',
    version: VERSION,
    pagination: MakeRequestPagination.On,
    data: { ...data, alg: getQueryAlg() },
  });
  if (isSameSession()) fillLookupCache(page);
  return page;
};

const fetchIds = async (value: string, category: string): Promise<number[]> => {
  const items = await makeRequest<SearchItem[]>({
    resource: Resources.SearchAutocompleteQuery,
    method: 'POST',
    version: VERSION,
    pagination: MakeRequestPagination.Off,
    data: { query: value, filter: { key: 'category', value: category }, alg: getLookupAlg() },
  });
  return items.map(({ id }) => id);
};

/** The ids of the records of a category with exactly this name. */
const lookup = (value: string, category: string): Promise<number[]> =>
  lookupQueryClient.fetchQuery({
    queryKey: getLookupCacheKey(value, category),
    queryFn: () => fetchIds(value, category),
  });

const resolve = (data: SearchExpression) =>
  makeRequest<SearchResolution>({
    resource: Resources.SearchResolve,
    method: 'POST',
    version: VERSION,
    pagination: MakeRequestPagination.Off,
    data,
  });

export const search = { query, lookup, resolve };
