import type { ActivityData } from '@/libs/types/activityRecord';
import { getField, isRecord } from '@/libs/utils/records';
import { stringCompare } from '@/libs/utils/stringCompare';
import { isBulkOp } from '../predicates';
import type { ActivityItem } from '../types';
import { generateHash } from './generateHash';

/** The same for all operations of one kind on the same entities, so that a feed groups them. */
const getSharedId = ({ activity_type, item_ids = [] }: ActivityItem) =>
  generateHash(`${activity_type}|${[...item_ids].sort(stringCompare).join('|')}`);

/** Gives a bulk operation, which comes with the new values alone, the two sides of an update. */
export const formatBulkUpdateItem = (item: ActivityItem): void => {
  if (item.before_data || !isBulkOp(item)) return;
  const { item_type, dictionary } = item;
  const idsField = `${item_type}_ids`;
  const namesField = `${item_type}_names`;

  const before: ActivityData = { [namesField]: null };
  const after: ActivityData =
    item.activity_type === 'bulk_delete'
      ? { fields: { [idsField]: item.item_ids } }
      : { ...item.after_data };
  for (const [field, value] of Object.entries(isRecord(after.fields) ? after.fields : {})) {
    after[field] = value;
    // The blank makes the history tell of a cleared field.
    before[field] = value === null ? ' ' : null;
  }
  if (dictionary) {
    const ids = after[idsField];
    const names = Array.isArray(ids)
      ? ids.map((id) => getField(dictionary[item_type], String(id)) ?? '')
      : [];
    after[namesField] = names.join(', ');
    after[`${namesField}_array`] = names;
  }

  item.before_data = before;
  item.after_data = after;
  item.item_id = getSharedId(item);
};
