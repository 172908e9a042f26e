/*
 * Asks the search service for suggestions and returns the first page together with functions that
 * fetch the rest. These share one list of raw items, the last page taken and the set of failed
 * pages, which live as long as the result does. Every answer groups the whole list again, since a
 * new page may hold further records of a name already shown.
 */
import type { SearchQuery } from '../../api3/search';
import { search } from '../../api3/search';
import { formatItem, groupItems } from './remoteItems';
import { CATEGORY_TYPE_TO_REMOTE_TYPE } from './remoteTypes';
import type { RemoteQueryResult } from './types';

export const DEFAULT_PAGE_SIZE = 50;

const SHORTEST_QUERY = 3;

type Query = {
  query: string;
  /** One of the search bar's categories, to look through it alone. */
  category?: string | null | undefined;
};

const pageAt = (page: number) => ({ page, pageSize: DEFAULT_PAGE_SIZE });

const nothingFound = (): RemoteQueryResult => ({
  items: [],
  count: 0,
  hasNextPage: () => false,
  fetchNextPage: async () => [],
});

/** What the service suggests for a typed text, page by page. */
export const queryApi = async ({ query, category }: Query): Promise<RemoteQueryResult> => {
  const isTooShort = query.length < SHORTEST_QUERY && !category;
  if (isTooShort || category === 'savedSearches') return nothingFound();

  // A category without a row in the table is searched without a filter.
  const value = CATEGORY_TYPE_TO_REMOTE_TYPE[category ?? ''];
  const request: SearchQuery = value ? { query, filter: { key: 'category', value } } : { query };
  const [firstItems, pageCount, count] = await search.query(
    value ? { ...request, pagination: pageAt(1) } : request,
  );
  const items = firstItems.map(formatItem);
  let lastPage = 1;
  const failedPages = new Set<number>();

  const hasNextPage = () => failedPages.size > 0 || lastPage < pageCount;

  const takeNextPage = () => {
    // The number is taken before the request is sent, so calls that overlap get different pages.
    if (failedPages.size === 0) {
      lastPage += 1;
      return lastPage;
    }
    const page = Math.min(...failedPages);
    failedPages.delete(page);
    return page;
  };

  const fetchNextPage = async () => {
    if (!hasNextPage()) return groupItems(items);
    const page = takeNextPage();
    try {
      const [pageItems] = await search.query({ ...request, pagination: pageAt(page) });
      items.push(...pageItems.map(formatItem));
    } catch (error) {
      // Put back for a later call, which keeps hasNextPage true even when this was the last page.
      failedPages.add(page);
      throw error;
    }
    return groupItems(items);
  };

  return { items: groupItems(items), count, hasNextPage, fetchNextPage };
};
