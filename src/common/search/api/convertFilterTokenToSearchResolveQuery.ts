/*
 * Turns one search filter into conditions for the remote search, looking names up as ids on the
 * way. Text to be contained is sent as it is, and 'me' becomes the user's own person id. The rest
 * are gathered into one condition on their field, with own projects as a condition apart.
 */
import type { SearchResolveCondition } from '@/libs/types/remoteSearch';
import type { FilterToken } from '@/libs/types/searchTokens';
import { search } from '../../api3/search';
import { isNot } from '../helpers/operators';
import { FILTER_TYPE_TO_REMOTE_TYPE } from './remoteTypes';
import type { SearchResolveUser } from './types';

/** The projects that the user owns, among the project statuses. */
const OWN_PROJECTS = 'Mine';

/** A filter by names as conditions by ids; null for one that asks nothing. */
export const convertFilterTokenToSearchResolveQuery = async (
  { type, val, operator: sign }: FilterToken,
  user: SearchResolveUser,
): Promise<SearchResolveCondition[] | null> => {
  if (type === 'me') {
    const value = user.people_id ?? null;
    return value === null ? null : [{ field: 'people', operator: 'is', value }];
  }

  // `val` may be one value or a list; both become a list.
  const values = [val].flat();
  if (type === 'contains') {
    return values.map((value) => ({ field: null, operator: 'contains', value }));
  }

  const field = FILTER_TYPE_TO_REMOTE_TYPE[type];
  if (!field) return null;

  const operator = isNot(sign) ? 'isNot' : 'is';
  const ownAccount = user.account_id === undefined ? [] : [user.account_id];
  const conditions: SearchResolveCondition[] = [];
  // A set, so an id that several names lead to is sent once.
  const ids = new Set<number>();
  for (const value of values) {
    if (type === 'projectStatus' && value === OWN_PROJECTS) {
      conditions.push({ field: 'projectOwner', operator, value: ownAccount });
    } else {
      for (const id of await search.lookup(value, field)) ids.add(id);
    }
  }
  // For project statuses 'Mine' and one whose lookup gives 4 and 6, the result is a `projectOwner`
  // condition and one with the value [4, 6].
  return ids.size > 0 ? [...conditions, { field, operator, value: [...ids] }] : conditions;
};
