import type { NotificationRecord } from '@/libs/types/notificationRecord';
import type { NotificationsState } from '@/page/state/notifications';
import type {
  NOTIFICATION_FEED_CLOSED,
  NOTIFICATIONS_FETCH_BEGIN,
  NOTIFICATIONS_FETCH_FAILED,
  NOTIFICATIONS_FETCH_SUCCESS,
  NOTIFICATIONS_SEEN,
} from './actionTypes';

export type NotificationsReceivedAction = {
  type: typeof NOTIFICATIONS_FETCH_SUCCESS;
  items: readonly NotificationRecord[];
  /** 0 for a pushed one. */
  page: number;
  /** Absent for a pushed one. */
  perPage?: number;
  isLiveUpdate?: boolean;
};

export type NotificationsSeenAction = {
  type: typeof NOTIFICATIONS_SEEN;
  ids: readonly (string | number)[];
  isLiveUpdate: boolean;
};

export type NotificationsAction =
  | { type: typeof NOTIFICATIONS_FETCH_BEGIN }
  | {
      type: typeof NOTIFICATIONS_FETCH_FAILED;
      /** The one before the request. */
      loadState: NotificationsState['loadState'];
    }
  | { type: typeof NOTIFICATION_FEED_CLOSED }
  | NotificationsReceivedAction
  | NotificationsSeenAction;
