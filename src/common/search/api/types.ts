import type { SearchResolveContext } from '@/libs/types/remoteSearch';
import type { FilterToken } from '@/libs/types/searchTokens';
import type { FoundIds } from '../../store/searchResults/searchResults.selectors';
import type { FilterUser } from '../core/types';
import type { FilterType } from '../helpers/constants';

/** A name that the service found for what was typed. */
export type RemoteQueryItem = {
  type: FilterType;
  val: string;
  /** The name as searches compare it. */
  normalizedVal: string;
  id: number;
  /** Of people, projects and types of time off. */
  isActive?: boolean;
  /** Of departments. */
  parent_id?: number | null;
};

export type RemoteQueryResult = {
  items: RemoteQueryItem[];
  /** Of all pages, as the first answer told it. */
  count: number;
  hasNextPage: () => boolean;
  /** Gives all items so far, those of the next page included. */
  fetchNextPage: () => Promise<RemoteQueryItem[]>;
};

export type SearchResolveUser = Pick<FilterUser, 'people_id' | 'account_id'>;

export type SearchResolveParams = {
  filters: readonly FilterToken[];
  context: SearchResolveContext;
  user: SearchResolveUser;
};

export type SearchResolveOutput = {
  /** Also the name of the channel that tells of later changes. */
  contextId: string;
  result: FoundIds;
};
