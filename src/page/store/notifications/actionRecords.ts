import type { NotificationRecord } from '@/libs/types/notificationRecord';
import type { NotificationsState } from '@/page/state/notifications';
import type * as types from './actionTypes';

export type NotificationsReceivedAction = {
  type: typeof types.NOTIFICATIONS_FETCH_SUCCESS;
  items: readonly NotificationRecord[];
  /** 0 for a pushed one. */
  page: number;
  /** Absent for a pushed one. */
  perPage?: number;
  isLiveUpdate?: boolean;
};

export type NotificationsSeenAction = {
  type: typeof types.NOTIFICATIONS_SEEN;
  ids: readonly (string | number)[];
  isLiveUpdate: boolean;
};

export type NotificationsAction =
  | { type: typeof types.NOTIFICATIONS_FETCH_BEGIN }
  | {
      type: typeof types.NOTIFICATIONS_FETCH_FAILED;
      /** The one before the request. */
      loadState: NotificationsState['loadState'];
    }
  | { type: typeof types.NOTIFICATION_FEED_CLOSED }
  | NotificationsReceivedAction
  | NotificationsSeenAction;
