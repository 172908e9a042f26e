import type { NotificationRecord } from '@/libs/types/notificationRecord';
import { isRecord } from '@/libs/utils/records';
import { request } from '../lib/request/request';
import { type FeedQuery, fetchFeedPage } from './helpers/fetchFeedPage';

const PATH = 'svc/nf/notifications';

const getNotifications = (query: FeedQuery): Promise<NotificationRecord[]> =>
  fetchFeedPage(PATH, query);

/** Tells whether the service took the marks. */
const markNotificationsSeen = async (ids: readonly (string | number)[]): Promise<boolean> => {
  const answer = await request.put(PATH, { ids }, { hostname: '', version: '', jwt: true });
  return isRecord(answer) && 'updated' in answer;
};

export const notifications = { getNotifications, markNotificationsSeen };
