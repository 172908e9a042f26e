/*
 * Turns a stream of items into entries: the first item of an entity that has changes becomes its
 * entry, and later ones only extend that entry's history.
 */
import {
  createHistoryWriter,
  type EntryCollector,
  type GroupedItem,
  getEntityKey,
  isCreateOrDelete,
} from './groupedItem';
import { isItemWithChanges } from './isItemWithChanges';
import type { ActivityUser } from './types';

/** Makes one entry for each entity, for the modal with the history of one item. */
export const createModalCollector = (user: ActivityUser): EntryCollector => {
  const entries: GroupedItem[] = [];
  const entities = new Map<string, GroupedItem>();
  const addToHistory = createHistoryWriter();

  const add = (item: GroupedItem) => {
    const key = getEntityKey(item) ?? '';
    let entry = entities.get(key);
    if (!entry) {
      if (!isItemWithChanges({ item, user, options: {} })) return;
      entry = item;
      entries.push(entry);
      // An item without a key isn't remembered, so the next one without a key gets an entry of its
      // own.
      if (key) entities.set(key, entry);
    }
    if (!isCreateOrDelete(item)) addToHistory(entry, item);
  };

  return { entries, add };
};
