import type { NotificationRecord } from '@/libs/types/notificationRecord';

type Id = string | number;

export type StoredNotification = NotificationRecord & {
  /** The same as `_id`. */
  nf_id: Id;
  /** The same as `activity_id`. */
  af_id: Id;
};

export type NotificationsById = Record<string, StoredNotification>;

export type NotificationsState = {
  items: NotificationsById;
  loadState: 'UNLOADED' | 'LOADING' | 'LOADED';
  /** The last one received; 0 before the first. */
  page: number;
  /** Pushed ones since they were last marked as seen elsewhere. */
  new: number;
  unread: boolean;
  hasMore: boolean;
  /** Changes that wait until the feed closes. */
  pendingUpdate: Partial<Omit<NotificationsState, 'pendingUpdate'>> | null;
};
