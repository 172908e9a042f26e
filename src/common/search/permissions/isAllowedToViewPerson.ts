import { weakMapMemoize } from 'reselect';
import type { MergedUser } from '@/libs/types/currentUser';
import type { Person } from '@/libs/types/person';
import { userCanViewOthers } from '../../lib/rights/roles';

/** Asked for everybody in the company. */
const canViewOthers = weakMapMemoize(userCanViewOthers);

/** Whether the user may see the person at all, whatever the filters say. */
export const isAllowedToViewPerson = (
  { user }: { user: MergedUser },
  { people_id, department_id }: Pick<Person, 'people_id' | 'department_id'>,
): boolean => {
  if (people_id === user.people_id) return true;
  if (!canViewOthers(user)) return false;
  const departments = user.account?.department_filter_all;
  if (!departments?.length) return true;
  return Boolean(department_id && departments.includes(department_id));
};
