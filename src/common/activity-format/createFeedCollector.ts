import {
  createHistoryWriter,
  type EntryCollector,
  type GroupedItem,
  getEntityKey,
  isCreateOrDelete,
} from './groupedItem';
import { isItemWithChanges } from './isItemWithChanges';
import { isBatch, isImport, isSplitInsertReplace } from './predicates';
import type { ActivityUser } from './types';

/**
 * Makes one entry for each batch, and one for each entity that was changed by itself; with
 * `groupBatchOnly`, each such change has its own.
 */
export const createFeedCollector = (
  user: ActivityUser,
  groupBatchOnly: boolean,
): EntryCollector => {
  const entries: GroupedItem[] = [];
  const entities = new Map<string, GroupedItem>();
  const batches = new Map<string, GroupedItem>();
  const addToHistory = createHistoryWriter();

  const offer = (entry: GroupedItem | undefined, item: GroupedItem) => {
    if (!entry || (!isBatch(entry) && isCreateOrDelete(item))) return;
    const isOfRootItem = entry.item_type === item.item_type && entry.rootItemId === item.item_id;
    if (isOfRootItem && isSplitInsertReplace(item)) return;
    if (addToHistory(entry, item) && item.batch_size) entry.batch_size = item.batch_size;
  };

  const add = (item: GroupedItem) => {
    const isOfBatch = isBatch(item);
    const options = { skipIgnoredHistoryItems: true };
    if (!isOfBatch && !isItemWithChanges({ item, user, options })) return;

    const batchKey = String(item.batch_id || '');
    const entityKey = getEntityKey(item) ?? '';
    const [found, key] = isOfBatch ? [batches, batchKey] : [entities, entityKey];
    if (!found.has(key) || (groupBatchOnly && !isOfBatch)) {
      entries.push(item);
      if (key) found.set(key, item);
      if (isOfBatch && !isImport(item)) item.rootItemId = item.item_id;
    }
    offer(batches.get(batchKey), item);
    offer(entities.get(entityKey), item);
  };

  return { entries, add };
};
