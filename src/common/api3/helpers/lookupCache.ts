import { hashKey, QueryClient } from '@tanstack/react-query';
import type { RemoteItem } from '@/libs/types/remoteSearch';
import { normalize } from '../../lib/normalize';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';
import type { PagedResult } from '../makeRequest/types';

const MINUTE = 60_000;

/** The ids of the records with one name, so that picking a suggestion needs no request. */
export const lookupQueryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: MINUTE,
      gcTime: 5 * MINUTE,
      refetchOnWindowFocus: false,
      refetchOnMount: false,
      refetchOnReconnect: false,
      // Without a connection a lookup fails, like every call.
      networkMode: 'always',
    },
  },
});

emptyOnSignOut(() => lookupQueryClient.clear());

export const getLookupCacheKey = (value: string, category: string) =>
  ['lookup', normalize(value), category] as const;

/** Names that fold to the same text share an entry, which then has the ids of them all. */
export const fillLookupCache = ([items, pageCount]: PagedResult<RemoteItem>): void => {
  // The ids of a name may go on on another page.
  if (pageCount !== 1) return;

  const entries = new Map<string, { key: readonly string[]; ids: Set<number> }>();
  for (const { id, name, type } of items) {
    const key = getLookupCacheKey(name, type);
    const hash = hashKey(key);
    const entry = entries.get(hash) ?? { key, ids: new Set() };
    entry.ids.add(id);
    entries.set(hash, entry);
  }
  for (const { key, ids } of entries.values()) lookupQueryClient.setQueryData(key, [...ids]);
};
