/*
 * Decides whether a user may see a project, from account type, ownership, membership of its team
 * and department limits. Drafts branch off early to a stricter rule; for other projects a chain of
 * checks runs in which the first that applies gives the answer, so their order matters. One role
 * check is memoized by the user object, which therefore must be replaced rather than mutated when
 * rights change.
 */
import { weakMapMemoize } from 'reselect';
import { AccountType } from '@/libs/constants/accounts';
import type { MergedUser } from '@/libs/types/currentUser';
import type { Person } from '@/libs/types/person';
import { type EnrichedProject, ProjectStatus } from '@/libs/types/project';
import { getManagerAccess } from '../../lib/acl/access';
import { getIsSharedLinkViewForSingleProject } from '../../lib/rights/getIsSharedLinkViewForSingleProject';
import { getUserType, isAdminOrHigher, userCanOnlyViewThemself } from '../../lib/rights/roles';

export { getIsSharedLinkViewForSingleProject };

/** Asked for each of the company's projects. */
const canOnlyViewThemself = weakMapMemoize(userCanOnlyViewThemself);

type ViewedProject = Pick<
  EnrichedProject,
  'project_id' | 'status' | 'project_manager' | 'common' | 'all_people_ids'
>;

type Context = { user: MergedUser; people: Readonly<Record<number, Person>> };

/**
 * Without the check of account_id, a user and a project that both lack the id would count as a
 * match.
 */
const isOwner = ({ account_id }: MergedUser, { project_manager }: ViewedProject) =>
  Boolean(account_id) && account_id === project_manager;

const isCommonToProjectManager = (user: MergedUser, { common }: ViewedProject) =>
  Boolean(common) &&
  user.account_type_id === AccountType.Manager &&
  user.account !== undefined &&
  getManagerAccess(user.account).isProjectManager;

const isAllowedToViewDraft = (user: MergedUser, project: ViewedProject): boolean => {
  // Asked before the member check, so that a member with a shared link can still see its draft.
  if (getIsSharedLinkViewForSingleProject(user, project)) return true;
  if (user.account_type_id === AccountType.Member) return false;
  // Being on the team doesn't help here: all_people_ids isn't consulted for drafts.
  return (
    isAdminOrHigher(getUserType(user)) ||
    isOwner(user, project) ||
    isCommonToProjectManager(user, project)
  );
};

/** Whether the user may see the project at all, whatever the filters say. */
export const isAllowedToViewProject = (
  { user, people }: Context,
  project: ViewedProject | undefined,
): boolean => {
  if (!project) return false;
  if (project.status === ProjectStatus.Draft) return isAllowedToViewDraft(user, project);
  if (isOwner(user, project)) return true;

  const { all_people_ids } = project;
  const isOnProject = Boolean(user.people_id && all_people_ids.includes(user.people_id));
  // For these users membership of the team is the final answer, and the department rules below are
  // never reached.
  if (canOnlyViewThemself(user)) return isOnProject;
  if (!user.department_filter?.length) return true;
  if (isOnProject || isCommonToProjectManager(user, project)) return true;

  const departments = user.account?.department_filter_all ?? [];
  // One person of a permitted department is enough. Ids missing from the people map and people
  // without a department don't count.
  return all_people_ids.some((id) => {
    const department = people[id]?.department_id;
    return Boolean(department && departments.includes(department));
  });
};
