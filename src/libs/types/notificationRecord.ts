import type { ActivityRecord } from './activityRecord';

type Id = string | number;

/** One notice to the user, as a page of them and a live update bring it. */
export type NotificationRecord = {
  _id?: Id;
  /** The `_id` of the activity that it tells of. */
  activity_id: Id;
  seen: boolean;
  activity?: ActivityRecord | null;
};
