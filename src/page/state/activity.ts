import type { ActivityFeedEntry, ActivityItem } from '@/common/activity-format/types';

/** Further keys of the request's query. */
export type ActivityFilter = Record<string, string | number>;

/** A cleaned record; those that notifications bring say whether they were seen. */
export type FetchedActivity = ActivityItem & { unseen?: boolean };

export type ActivityFeedItem = ActivityFeedEntry & {
  seenLocalStorage?: boolean;
  unseen?: boolean;
};

/** "modal" holds the history of single items; "notificationFeed" what notifications tell of. */
export type ActivityCollectionName = 'mainActivityFeed' | 'notificationFeed' | 'modal';

/** Each field is absent until an action writes it. */
export type ActivityCollection = {
  isFetching?: boolean;
  /** Of the latest batch, whether it came from a request or was pushed. */
  hasMore?: boolean;
  /** The records since the last reset, one for each `activity_id`. */
  allFetched?: readonly FetchedActivity[];
  /** What a screen shows of `allFetched`, newest first; worked out when it's first read. */
  items?: readonly ActivityFeedItem[];
  allSeen?: boolean;
  initialFetchComplete?: boolean;
  filterer?: ActivityFilter;
  /** The one that the next plain request asks for. */
  page?: number;
  initialTotal?: null;
  halted?: boolean;
};

/** By activity id. */
export type SeenActivities = Record<string, boolean>;

export type ActivityState = {
  activityCollections: { [Name in ActivityCollectionName]?: ActivityCollection };
  /** Absent: what is unseen is known to the items alone. */
  seen?: SeenActivities;
  visible: boolean;
  latestActivityTimestamp: number | null;
};
