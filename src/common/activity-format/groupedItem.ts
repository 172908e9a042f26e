import { getOrCreate } from '@/libs/utils/getOrCreate';
import type { ActivityFeedEntry, ActivityItem } from './types';

/** A formatted record on its way into the entries of a feed. */
export type GroupedItem = Omit<ActivityFeedEntry, 'displayHistory'>;

export type EntryCollector = {
  /** In the order in which they were begun. */
  entries: GroupedItem[];
  add: (item: GroupedItem) => void;
};

export const isCreateOrDelete = ({ activity_type }: ActivityItem): boolean =>
  activity_type === 'create' || activity_type === 'delete';

/** Entities of different types may have the same id; undefined for a record that names none. */
export const getEntityKey = ({ item_type, item_id }: ActivityItem): string | undefined =>
  item_id ? `${item_type}|${item_id}` : undefined;

/** Adds records to histories that may hold them from an earlier grouping; tells whether it did. */
export const createHistoryWriter = () => {
  const idsByEntry = new Map<GroupedItem, Set<string>>();
  return (entry: GroupedItem, item: GroupedItem): boolean => {
    const ids = getOrCreate(
      idsByEntry,
      entry,
      () => new Set(entry.history.map(({ activity_id }) => activity_id)),
    );
    if (ids.has(item.activity_id)) return false;
    ids.add(item.activity_id);
    entry.history.push(item);
    return true;
  };
};
