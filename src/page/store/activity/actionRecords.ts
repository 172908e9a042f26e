import type { ActivityFeedEntry } from '@/common/activity-format/types';
import type {
  ActivityCollectionName,
  ActivityFilter,
  FetchedActivity,
  SeenActivities,
} from '@/page/state/activity';
import type * as types from './actionTypes';

type AccountId = number | string | undefined;

/** There are no pages so far back; nothing was asked for. */
export type ActivityHaltAction = {
  type: typeof types.ACTIVITY_HALT;
  specialName: ActivityCollectionName;
};

export type ActivityPageAction = {
  type: typeof types.UPDATE_ACTIVITY_PAGE;
  specialName: ActivityCollectionName;
  page: number;
};

export type ActivityReceivedAction = {
  type: typeof types.ACTIVITY_FETCH_RECEIVED;
  specialName: ActivityCollectionName;
  /** The batch alone. */
  activity: readonly FetchedActivity[];
  /** The batch and what the collection held before. */
  allFetched: readonly FetchedActivity[];
  /** The entries of `allFetched`. */
  grouped: readonly ActivityFeedEntry[];
  hasMore: boolean;
  page: number;
  needsLatest: boolean | undefined;
  currentUserAccountId: AccountId;
  /** Only when the batch has a later one than any before. */
  latestActivityTimestamp?: number;
};

export type ActivitySeenAction = {
  type: typeof types.ACTIVITY_SEEN_UPDATE;
  currentUserAccountId: AccountId;
  seen?: SeenActivities;
};

export type ActivityAction =
  | { type: typeof types.ACTIVITY_FETCHING; specialName: ActivityCollectionName }
  | {
      type: typeof types.RESET_ACTIVITY;
      specialName: ActivityCollectionName;
      filterer?: ActivityFilter;
    }
  | ActivityHaltAction
  | ActivityPageAction
  | ActivityReceivedAction
  | ActivitySeenAction;
