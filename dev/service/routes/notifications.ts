/*
 * Works out the caller's notifications from the company's activities on every request; all that is
 * stored is the set of ids already seen. Reading and marking start from the same derived list, so
 * people can mark only notifications that are their own.
 */
import type { NotificationRecord } from '@/libs/types/notificationRecord';
import { invalid } from '../http/call';
import { pageOf } from '../http/paging';
import type { SignedInCall, SignedInRoute } from '../session';
import { concerns } from './activities';

const PATH = '/svc/nf/notifications';

/** Everybody is told what others do to their schedule, the latest first. */
const notificationsOf = ({ company, account }: SignedInCall): NotificationRecord[] =>
  company.activities
    .filter(
      (activity) =>
        activity.item_type !== 'logged_time' &&
        Object(activity.actioned_by).account_id !== account.account_id &&
        concerns(activity, account.people_id),
    )
    .map((activity) => {
      // The id joins activity and account, so two people told of one activity mark it separately:
      // activity 7 gives "7-3" for account 3 and "7-4" for account 4.
      const _id = `${activity._id}-${account.account_id}`;
      const seen = company.seenNotifications.has(_id);
      return { _id, activity_id: activity._id, seen, activity };
    })
    .toReversed();

/** The form's one field holds the list as JSON. */
const readIds = (body: unknown): string[] => {
  // Text that isn't JSON and JSON that isn't a list end alike: the empty catch lets control fall
  // through to the throw below.
  try {
    const ids: unknown = JSON.parse(Object(body).ids);
    if (Array.isArray(ids)) return ids.map(String);
  } catch {}
  throw invalid('ids', 'A list of ids is needed');
};

export const notificationRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: PATH,
    answer: (call) => ({ items: pageOf(notificationsOf(call), call.query).rows }),
  },
  {
    method: 'PUT',
    path: PATH,
    answer: (call) => {
      const asked = new Set(readIds(call.body));
      // Ids that aren't among the caller's notifications are passed over without an error.
      const updated = notificationsOf(call).filter(({ _id }) => asked.has(String(_id)));
      for (const { _id } of updated) call.company.seenNotifications.add(String(_id));
      // Counts the matching notifications, including those that had been seen before.
      return { updated: updated.length };
    },
  },
];
