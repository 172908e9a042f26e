/*
 * Lists the company's activity records, narrowed by time and by people and then cut to a page. The
 * test of whom a record concerns is exported, as notifications rely on it too.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { pageOf } from '../http/paging';
import type { SignedInRoute } from '../session';

/** Whether the change is of something that belongs to the person. */
export const concerns = ({ people_id, people_ids }: ActivityRecord, personId: unknown) =>
  [people_id, people_ids].flat().some((id) => id && String(id) === String(personId));

export const activityRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: '/svc/af/activities',
    answer: ({ company, query }) => {
      // A missing `since` becomes 0. The comparison below is strict, so a record stamped exactly
      // `since` is left out.
      const since = Number(query.get('since'));
      const people = query.get('people-ids')?.split(',');
      const asked = company.activities.filter(
        (activity) =>
          activity.actioned_timestamp > since &&
          (!people || people.some((id) => concerns(activity, id))),
      );
      // Reversed before paging, so that pages count from the end of the stored list.
      return { items: pageOf(asked.toReversed(), query).rows };
    },
  },
];
