/*
 * Turns the service's records into suggestions and merges those that share a type and a folded
 * name.
 */
import type { RemoteItem } from '@/libs/types/remoteSearch';
import { normalize } from '../../lib/normalize';
import { REMOTE_TYPE_TO_FILTER } from './remoteTypes';
import type { RemoteQueryItem } from './types';

export const formatItem = ({ id, name, type, meta }: RemoteItem): RemoteQueryItem => {
  const item = { type: REMOTE_TYPE_TO_FILTER[type], val: name, normalizedVal: normalize(name), id };
  switch (type) {
    case 'people':
    case 'project':
    case 'timeOffType':
      // Only an explicit 0 means inactive, so a record without meta counts as active.
      return { ...item, isActive: meta?.isActive !== 0 };
    case 'department':
      return { ...item, parent_id: meta?.parent_department_id ?? null };
    default:
      return item;
  }
};

/** One item for each name, active when any of its records is. */
export const groupItems = (items: readonly RemoteQueryItem[]): RemoteQueryItem[] => {
  const groups = new Map<string, RemoteQueryItem>();
  for (const item of items) {
    const key = `${item.type}:${item.normalizedVal}`;
    const first = groups.get(key);
    // Replaced by a copy because callers group the same items again with later pages. The key
    // keeps its place in the map, and the id stays that of the first record.
    if (!first) groups.set(key, item);
    else if (item.isActive && !first.isActive) groups.set(key, { ...first, isActive: true });
  }
  return [...groups.values()];
};
