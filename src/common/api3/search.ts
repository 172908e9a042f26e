import type {
  RemoteItem,
  RemoteType,
  SearchResolveContext,
  SearchResolveGroup,
  SearchResolveResult,
} from '@/libs/types/remoteSearch';
import { rememberSession } from '../lib/request/sessionCaches';
import { fillLookupCache, getLookupCacheKey, lookupQueryClient } from './helpers/lookupCache';
import { getLookupAlg, getQueryAlg } from './helpers/searchAlgorithm';
import { MakeRequestPagination, makeRequest } from './makeRequest/makeRequest';
import type { PagedResult } from './makeRequest/types';
import { Resources } from './Resources';

export type SearchQuery = {
  query: string;
  filter?: { key: 'category'; value: RemoteType };
  pagination?: { page: number; pageSize: number };
};

/** The filters, and what they are applied to. */
export type SearchExpression = { query: SearchResolveGroup; context: SearchResolveContext };

/** `contextId` names the channel that tells of later changes of the result. */
export type SearchResolution = { contextId: string; result: SearchResolveResult };

const VERSION = '1.0.0';

const query = async (data: SearchQuery): Promise<PagedResult<RemoteItem>> => {
  const isSameSession = rememberSession();
  const page = await makeRequest<PagedResult<RemoteItem>>({
    resource: Resources.SearchAutocompleteQuery,
    method: 'POST',
    version: VERSION,
    pagination: MakeRequestPagination.On,
    data: { ...data, alg: getQueryAlg() },
  });
  if (isSameSession()) fillLookupCache(page);
  return page;
};

const fetchIds = async (value: string, category: RemoteType): Promise<number[]> => {
  const items = await makeRequest<RemoteItem[]>({
    resource: Resources.SearchAutocompleteQuery,
    method: 'POST',
    version: VERSION,
    pagination: MakeRequestPagination.Off,
    data: { query: value, filter: { key: 'category', value: category }, alg: getLookupAlg() },
  });
  return items.map(({ id }) => id);
};

/** The ids of the records of a category with exactly this name. */
const lookup = (value: string, category: RemoteType): Promise<number[]> =>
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
