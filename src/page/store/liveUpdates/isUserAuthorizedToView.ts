import { userCanViewOthers } from '@/common/lib/rights/roles';
import { AccountType } from '@/libs/constants/accounts';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import type { MergedUser } from '@/libs/types/currentUser';

const SEES_ALL = new Set<unknown>([
  AccountType.AccountOwner,
  AccountType.Admin,
  AccountType.Billing,
]);
const OF_PEOPLE = new Set(['task', 'timeoff', 'people', 'department']);

type ViewingUser = Pick<
  MergedUser,
  'account_tid' | 'account_type_id' | 'access' | 'department_filter' | 'people_id'
>;

const getPeople = ({ people_ids, people_id }: ActivityRecord): unknown[] =>
  people_ids?.length ? people_ids : [people_id].flat();

/** Whether the activity feed may tell the user of the change. */
export const isUserAuthorizedToView = (record: ActivityRecord, user: ViewingUser): boolean => {
  if (SEES_ALL.has(user.account_tid) || !OF_PEOPLE.has(record.item_type)) return true;

  const { department_filter } = user;
  if (department_filter?.length) {
    return [record.department_id].flat().some((id) => department_filter.includes(id as number));
  }
  return (
    userCanViewOthers(user) ||
    (Boolean(user.people_id) && getPeople(record).includes(user.people_id))
  );
};
