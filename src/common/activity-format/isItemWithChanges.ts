import { getField } from '@/libs/utils/records';
import { fieldWasChanged } from './formatItemHistory/fieldWasChanged';
import { getIgnoreKeys } from './formatItemHistory/getIgnoreKeys';
import type { ActivityFormatOptions, ActivityItem, ActivityUser } from './types';

/** Whether a feed has something to tell of the record; only an update may have changed nothing. */
export const isItemWithChanges = ({
  item: { activity_type, item_type, before_data, after_data },
  user,
  options,
}: {
  item: ActivityItem;
  user: ActivityUser;
  options: ActivityFormatOptions;
}): boolean => {
  if (activity_type !== 'update') return true;
  const ignored = getIgnoreKeys(item_type, user, options, before_data);
  return Object.entries(before_data ?? {}).some(
    ([field, value]) =>
      !ignored.includes(field.toLowerCase()) &&
      fieldWasChanged(getField(after_data, field), value, field),
  );
};
