import { getField } from '@/libs/utils/records';
import { request } from '../../lib/request/request';

export type FeedQuery = { page: number; 'per-page': number };

/** A page of what happened, the latest first; an answer without a list fails. */
export const fetchFeedPage = async <Item>(path: string, query: FeedQuery): Promise<Item[]> => {
  const answer = await request.get(path, query, { hostname: '', version: '', jwt: true });
  const items = getField(answer, 'items');
  if (Array.isArray(items)) return items;
  throw new Error(`The service answered "${path}" without items`);
};
