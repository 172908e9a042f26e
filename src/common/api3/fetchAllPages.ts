import { makeRequest } from './makeRequest/makeRequest';
import type { PagedResult } from './makeRequest/types';

/** Every record of a list that may outgrow one answer of the service. */
export const fetchAllPages = async <Item = unknown>(
  resource: string,
  query: Record<string, string>,
): Promise<Item[]> => {
  const pagedQuery: Record<string, string> = { ...query, internal_pagination: '1' };
  /** Where nothing is to be listed, the service may answer without content. */
  const fetchPage = async (): Promise<PagedResult<Item>> =>
    (await makeRequest<PagedResult<Item> | undefined>({
      resource,
      method: 'GET',
      query: pagedQuery,
    })) ?? [[], 0, 0];

  const [items, pageCount] = await fetchPage();
  for (let page = 2; page <= pageCount; page += 1) {
    pagedQuery.page = String(page);
    const [nextItems] = await fetchPage();
    for (const item of nextItems) items.push(item);
  }
  return items;
};
