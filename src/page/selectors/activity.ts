/*
 * Derives what the page shows of activities and notifications from the store. The feed selector
 * joins three inputs: the items of the notification feed, the notifications and the accounts. It
 * runs again only when one of them is a new reference, and it copies the items instead of changing
 * them.
 */
import { createSelector } from 'reselect';
import { getAccounts } from '@/common/selectors/people';
import type { ActivityFeedItem } from '@/page/state/activity';
import type { StoredNotification } from '@/page/state/notifications';
import type { TimerAppState } from '@/page/state/timerAppState';

/**
 * One shared array, because a fresh `[]` for an absent feed would look like a changed input and
 * defeat the memoizing.
 */
const NO_ITEMS: readonly ActivityFeedItem[] = [];

const selectNotificationFeedItems = ({ activityData }: TimerAppState) =>
  activityData.activityCollections.notificationFeed?.items ?? NO_ITEMS;

/** Whether the main feed has nothing new. */
export const getAllSeen = ({ activityData }: TimerAppState): boolean =>
  activityData?.activityCollections.mainActivityFeed?.allSeen ?? true;

export const getNotifications = createSelector(
  [({ notifications }: TimerAppState) => notifications.items],
  (items) => Object.values(items),
);

/** What the notifications tell of, each with its notification's mark and the actor's picture. */
export const getNotificationFeedActivities = createSelector(
  [selectNotificationFeedItems, getNotifications, getAccounts],
  (items, notifications, accounts) => {
    const byActivity = new Map<string | number, StoredNotification>();
    for (const notification of notifications) {
      const { af_id } = notification;
      // The first notification of an activity decides its mark; later ones are passed over.
      if (!byActivity.has(af_id)) byActivity.set(af_id, notification);
    }
    return items.map((item) => {
      const { actioned_by } = item;
      const avatar = accounts[Number(actioned_by.account_id)]?.avatar ?? null;
      // An item that no notification points to counts as unseen too.
      const unseen = !byActivity.get(item._id)?.seen;
      return { ...item, unseen, actioned_by: { ...actioned_by, avatar } };
    });
  },
);
