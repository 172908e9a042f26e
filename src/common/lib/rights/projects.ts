/*
 * Decides who may edit a project, its milestones and its edit rights. General questions go to
 * `Rights`, while the two narrower ones compare ids or the account type directly.
 */
import { AccountType } from '@/libs/constants/accounts';
import type { EnrichedPerson } from '@/libs/types/person';
import type { Project } from '@/libs/types/project';
import { isSameId } from '../acl/ids';
import { Rights } from '../acl/rights';
import type { RightsUser, RuleProject } from '../acl/types';
import { getUserType, isAdminOrHigher } from './roles';

type MaybeProject = RuleProject | null | undefined;

/**
 * A missing project is never editable, whereas `milestoneEditable` hands a missing one on to the
 * rule.
 */
export const projectEditable = (project: MaybeProject, user: RightsUser): boolean =>
  Boolean(project) && Rights.canUpdateProject(user, { project });

/**
 * Holds when the person is the user's own record and lists the project among its active ones; the
 * account type plays no part here.
 */
export const isEditableProjectForMember = (
  project: Pick<Project, 'project_id'>,
  person: Pick<EnrichedPerson, 'people_id' | 'active_project_ids'> | null | undefined,
  user: RightsUser,
): boolean =>
  Boolean(person) &&
  isSameId(person?.people_id, user.people_id) &&
  Boolean(person?.active_project_ids.includes(project.project_id));

export const milestoneEditable = (project: MaybeProject, user: RightsUser): boolean =>
  Rights.canUpdateMilestones(user, { project });

/** Whether the user may open the project to all project managers, or close it. */
export function userCanChangeProjectEditRights(
  user: RightsUser,
  project?: Pick<Project, 'project_manager'> | null,
): boolean {
  const type = getUserType(user);
  if (!project || isAdminOrHigher(type) || type === AccountType.DepartmentManager) return true;
  // A project's manager is an account, not a person, so the id to compare is `account_id`.
  return isSameId(project.project_manager, user.account_id);
}
