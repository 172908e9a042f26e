/*
 * Relates the user to a project, template or phase, as owner or team member, and reads marks such
 * as common, locked or a tag's type. Without a project the team and common tests fail, while the
 * task list counts as unlocked. The aliases at the end let rules speak of a parent or logged-time
 * project, though the same `project` is read.
 */
import { TAG_TYPE } from '@/libs/constants/tags';
import { includesId, isSameId } from '../ids';
import type { RightsUser, RuleContext } from '../types';

export const isNotLockedTaskList = (_user: RightsUser, { project }: RuleContext): boolean =>
  !project?.locked_task_list;

export function isProjectOwner(user: RightsUser, { template, project }: RuleContext): boolean {
  // A template decides by itself, even when the user manages the project.
  if (template) return isSameId(user.account_id, template.creator_id);
  const manager = project?.project_manager;
  // `typeof null` is 'object', hence the `?.` on the manager.
  return isSameId(user.admin_id, typeof manager === 'object' ? manager?.account_id : manager);
}

/**
 * An empty `all_people_ids` still takes precedence; `people_ids` counts when the former is null or
 * undefined.
 */
export const onProjectTeam = (user: RightsUser, { project }: RuleContext): boolean =>
  includesId(project?.all_people_ids ?? project?.people_ids, user.people_id);

export const onPhaseTeam = (user: RightsUser, { phase }: RuleContext): boolean =>
  includesId(phase?.people_ids, user.people_id);

export const projectIsCommon = (_user: RightsUser, { project }: RuleContext): boolean =>
  Boolean(project?.common);

export const isPeopleTag = (_user: RightsUser, { tag }: RuleContext): boolean =>
  tag?.type === TAG_TYPE.PEOPLE;

export const isProjectTag = (_user: RightsUser, { tag }: RuleContext): boolean =>
  tag?.type === TAG_TYPE.PROJECT;

export const isParentProjectOwner = isProjectOwner;
export const isLoggedTimeProjectOwner = isProjectOwner;
export const onParentProjectTeam = onProjectTeam;
export const onLoggedTimeProjectTeam = onProjectTeam;
export const parentProjectIsCommon = projectIsCommon;
export const loggedTimeProjectIsCommon = projectIsCommon;
