import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getField } from '@/libs/utils/records';

/** The field's new value; where that is empty, the old one. */
export const getFromAfterOrBeforeData = (
  { after_data, before_data }: Pick<ActivityRecord, 'after_data' | 'before_data'>,
  field: string,
): unknown => getField(after_data, field) || getField(before_data, field);
