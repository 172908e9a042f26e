import type { ActivityRecord } from '@/libs/types/activityRecord';
import { type FeedQuery, fetchFeedPage } from './helpers/fetchFeedPage';

export type ActivitiesQuery = FeedQuery & {
  /** The time of the latest one known, else 0. */
  since: number;
  [filter: string]: string | number;
};

/** The changes in the company, as far as the user may see them. */
const getActivities = (query: ActivitiesQuery): Promise<ActivityRecord[]> =>
  fetchFeedPage('svc/af/activities', query);

export const activities = { getActivities };
