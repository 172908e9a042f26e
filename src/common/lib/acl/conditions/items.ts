/*
 * Tests the item at hand, such as time off or a personal view, against the user: whose it is, who
 * is assigned, what state it is in. Assignees are drawn from the context by getAssignees, as bare
 * ids or as objects that can carry a department. The department and management tests want each of
 * them to pass, so they hold when nobody is assigned.
 */
import { TimeoffStatuses } from '@/libs/types/timeoffStatus';
import { userOnly } from '../condition';
import { type Assignee, getAccount, getAssignees, getManageGroup } from '../helpers';
import { hasId, isSameId } from '../ids';
import type { RightsUser, RuleContext } from '../types';

const getPersonId = (assignee: Assignee) =>
  typeof assignee === 'object' ? assignee.people_id : assignee;

const getDepartmentId = (assignee: Assignee) =>
  typeof assignee === 'object' ? assignee.department_id : undefined;

export const isNotLocked = (_user: RightsUser, { entity }: RuleContext): boolean =>
  !entity?.isInLockPeriod;

export const isPerson = userOnly((user) => Boolean(user.people_id));
/**
 * Found by its `pre_` name: isOwnItem needs a user with a people_id even when no record is given
 * or the condition is ignored.
 */
export const pre_isOwnItem = isPerson;

export function isOwnItem(user: RightsUser, context: RuleContext): boolean {
  const [assignee, ...others] = getAssignees(context);
  // A sole assignee decides by person id. With none or several the account id does, so user 7
  // doesn't own an item just by sharing it with 4.
  if (assignee && !others.length) return isSameId(getPersonId(assignee), user.people_id);
  return isSameId(user.account_id, context.person?.account_id ?? context.account_id);
}

export const hasCreatedItem = (user: RightsUser, { entity }: RuleContext): boolean =>
  isSameId(entity?.created_by, user.account_id);

export function isOwnPersonalView(user: RightsUser, { entity, changes }: RuleContext): boolean {
  // Changes are asked in place of the stored view, so making a personal view public fails here.
  if (!entity || (changes ?? entity).personal !== true) return false;
  // A view without a creator counts as the user's.
  return !entity.created_by || isSameId(entity.created_by, user.account_id);
}

export function isPinAction(_user: RightsUser, { changes }: RuleContext): boolean {
  const fields = Object.keys(changes ?? {});
  // `every` holds for an empty list, so the length is checked first.
  return fields.length > 0 && fields.every((field) => field === 'pinned');
}

export function peopleInViewableDepartment(user: RightsUser, context: RuleContext): boolean {
  const account = getAccount(user);
  const viewable = account?.department_filter_all ?? account?.department_filter;
  // No filter, or an empty one, means no limit.
  if (!viewable?.length) return true;
  // An assignee given as a bare id has no department and fails.
  return getAssignees(context).every((assignee) => hasId(viewable, getDepartmentId(assignee)));
}

export function assigneesInManagementGroup(user: RightsUser, context: RuleContext): boolean {
  const { people, departments } = getManageGroup(user);
  return getAssignees(context).every(
    (assignee) =>
      isSameId(getPersonId(assignee), user.people_id) ||
      hasId(departments, getDepartmentId(assignee)) ||
      hasId(people, getPersonId(assignee)),
  );
}

export const isStatusUpdate = (_user: RightsUser, { entity }: RuleContext): boolean =>
  Boolean(entity?.status_id);

export const isNotActive = (_user: RightsUser, { entity }: RuleContext): boolean =>
  Boolean(entity && !entity.active);

export const isTimeoffTypeActive = (_user: RightsUser, { timeoffType }: RuleContext): boolean =>
  Boolean(timeoffType?.active);

export const statusIsTentative = (_user: RightsUser, { entity }: RuleContext): boolean =>
  entity?.status === TimeoffStatuses.TENTATIVE;

export const statusIsDeclined = (_user: RightsUser, { entity }: RuleContext): boolean =>
  entity?.status === TimeoffStatuses.DECLINED;

export const approvalRequired = userOnly((user) => Boolean(user.timeoff_approvals));
export const approvalNotRequired = userOnly((user) => !user.timeoff_approvals);

// The service checks task names itself.
export const isValidTaskName = userOnly(() => true);
export const isLoggedTimeValidTaskName = isValidTaskName;

export const loggedAssigneesInManagementGroup = assigneesInManagementGroup;
export const peopleInManagementGroup = assigneesInManagementGroup;
/**
 * Has to stay the same function: pre-conditions are passed on by identity, and a wrapper would
 * lose that of isOwnItem.
 */
export const isOwnLoggedTime = isOwnItem;
