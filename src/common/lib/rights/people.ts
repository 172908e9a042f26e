/*
 * Answers what a user may do with the row of one person: edit it, see its time-off balance, plan
 * on it or log time on it. The questions go to the shared rules in `Rights` and `Access`, with the
 * condition names in `ignore` naming what the caller can't know yet. `canTakeTimeoff` is the
 * common fallback of both planning checks, so a row can count as open because of time off alone.
 */
import { AccountType } from '@/libs/constants/accounts';
import { Access } from '../acl/acl';
import { assigneesInManagementGroup } from '../acl/conditions';
import { isSameId } from '../acl/ids';
import { Rights } from '../acl/rights';
import type { RightsUser, RulePerson, RuleProject } from '../acl/types';
import { getUserType } from './roles';

type MaybePerson = RulePerson | null | undefined;

/**
 * With neither project nor day at hand these conditions can't be judged, so `personTaskable` has
 * them ignored.
 */
const NO_PROJECT_KNOWN = [
  'isNotLocked',
  'isLoggedTimeProjectOwner',
  'onLoggedTimeProjectTeam',
  'loggedTimeProjectIsCommon',
];
const NO_DATE_KNOWN = ['isNotLocked'];

export const userCanUpdateThemself = (user: RightsUser): boolean => Rights.canCreateTask(user);

export const personEditable = (person: MaybePerson, user: RightsUser): boolean =>
  Rights.canUpdatePeople(user, { person });

export function canSeeTimeoffBalance(person: MaybePerson, user: RightsUser): boolean {
  // Without a person the answer is no, even for an admin.
  if (!person) return false;
  const type = getUserType(user);
  if (type === AccountType.Member) return isSameId(person.people_id, user.people_id);
  // Managers are held to the people they manage; types other than member and manager pass
  // unchecked.
  return type !== AccountType.Manager || assigneesInManagementGroup(user, { person });
}

const canTakeTimeoff = (person: MaybePerson, user: RightsUser): boolean =>
  Rights.canCreateTimeoffForPeople(user, [person]) || Access.canRequestTimeoff(user, { person });

/** Whether the person's row takes new work or, in the log-time view, logged time. */
export function personTaskable(person: MaybePerson, user: RightsUser, logTimeView = false) {
  if (logTimeView) return Rights.canCreateLoggedTime(user, { person, ignore: NO_PROJECT_KNOWN });
  return Rights.canCreateTaskForPeople(user, [person]) || canTakeTimeoff(person, user);
}

export function personTaskableWithProject(
  person: MaybePerson,
  user: RightsUser,
  project: RuleProject | null | undefined,
  logTimeView = false,
): boolean {
  if (logTimeView) {
    return Rights.canCreateLoggedTime(user, { person, project, ignore: NO_DATE_KNOWN });
  }
  return Rights.canCreateTask(user, { person, project }) || canTakeTimeoff(person, user);
}

export function userCanCreateNewEntities(user: RightsUser, logTimeView = false): boolean {
  if (logTimeView) return Rights.canCreateLoggedTime(user);
  return (
    Rights.canCreateTask(user) || Rights.canCreateTimeoff(user) || Access.canRequestTimeoff(user)
  );
}

/**
 * Asks `personTaskable` again with a copy of the user whose approvals are off: if the row then
 * closes, requests were all that kept it open.
 */
export const personCanOnlyRequestTimeoff = (
  person: MaybePerson,
  user: RightsUser,
  logTimeView = false,
): boolean =>
  getUserType(user) === AccountType.Member &&
  Boolean(user.timeoff_approvals) &&
  isSameId(person?.people_id, user.people_id) &&
  !personTaskable(person, { ...user, timeoff_approvals: false }, logTimeView);
