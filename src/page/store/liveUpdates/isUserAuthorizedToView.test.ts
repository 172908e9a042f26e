import { expect, test } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { isUserAuthorizedToView } from './isUserAuthorizedToView';
import { changeOf } from './testing/companyPage';

const person = (type: AccountType, department_filter: number[] | null = null) => ({
  account_tid: type,
  account_type_id: type,
  // Only their own schedule, for a member.
  access: 0,
  department_filter,
  people_id: 4,
});
const MEMBER = person(AccountType.Member);
const GUEST = { ...MEMBER, people_id: null };
const MANAGER = person(AccountType.ProjectManager);
const OF_DEPARTMENT = person(AccountType.Member, [4]);
const ADMIN = person(AccountType.Admin, [4]);

test.each<[object, string, Partial<ActivityRecord>, boolean]>([
  [MEMBER, 'task', { people_ids: [3, 4] }, true],
  [MEMBER, 'task', { people_ids: [3], people_id: 4 }, false],
  [MEMBER, 'timeoff', { people_ids: [], people_id: 4 }, true],
  [MEMBER, 'project', {}, true],
  [GUEST, 'task', { people_id: null }, false],
  [MANAGER, 'task', { people_ids: [3] }, true],
  [OF_DEPARTMENT, 'timeoff', { department_id: 4, people_id: 9 }, true],
  [OF_DEPARTMENT, 'timeoff', { department_id: [5, 4] }, true],
  [OF_DEPARTMENT, 'timeoff', { department_id: 5, people_id: 4 }, false],
  [OF_DEPARTMENT, 'timeoff', { people_id: 4 }, false],
  [ADMIN, 'people', { department_id: 5 }, true],
])('whether %o may read of a %s with %o', (user, itemType, fields, isAllowed) => {
  const record = changeOf(itemType, 'update', {}, fields);
  expect(isUserAuthorizedToView(record, user as typeof MEMBER)).toBe(isAllowed);
});
