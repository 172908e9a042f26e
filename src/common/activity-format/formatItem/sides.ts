import type { ActivityData, ActivityRecord } from '@/libs/types/activityRecord';
import { isRecord } from '@/libs/utils/records';

type Sides = { before: ActivityData | undefined; after: ActivityData | undefined };

/** The entity's fields on the two sides of the change; none for a side that is a list. */
export const getSides = ({
  before_data,
  after_data,
}: Pick<ActivityRecord, 'before_data' | 'after_data'>): Sides => ({
  before: isRecord(before_data) ? before_data : undefined,
  after: isRecord(after_data) ? after_data : undefined,
});

/** Grouping gives updates that only switch an item off or on a type of their own. */
export const isUpdate = ({ activity_type }: Pick<ActivityRecord, 'activity_type'>): boolean =>
  ['update', 'archive', 'unarchive'].includes(activity_type);

/**
 * Whether an update leaves all of the fields alone: its old side holds the changed ones only, the
 * new side the whole entity.
 */
export const isUnchanged = (
  record: Pick<ActivityRecord, 'activity_type' | 'before_data'>,
  ...fields: string[]
): boolean => {
  const { before_data } = record;
  return isUpdate(record) && isRecord(before_data) && !fields.some((field) => field in before_data);
};
