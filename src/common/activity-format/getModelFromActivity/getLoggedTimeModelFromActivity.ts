import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { ActivityModel } from './transform';

/** The entries as they were sent. */
export const getLoggedTimeModelFromActivity = (
  records: ActivityRecord | ActivityRecord[],
): ActivityModel[] =>
  [records].flat().map(({ after_data, before_data }) => ({ ...(after_data ?? before_data) }));
