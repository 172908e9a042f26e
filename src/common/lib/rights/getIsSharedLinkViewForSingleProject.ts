import type { CurrentUser } from '@/libs/types/currentUser';
import { getIsCurrentPageASharedLink } from '@/libs/web/sharedLink';

/** Whether the page is a shared link to one project, and to the given one if there is one. */
export const getIsSharedLinkViewForSingleProject = (
  user: Pick<CurrentUser, 'shared_link_filters'>,
  project?: { project_id: number },
): boolean => {
  const linkedProjectId = user.shared_link_filters?.project_id;
  if (!linkedProjectId || !getIsCurrentPageASharedLink()) return false;
  return !project || Number(linkedProjectId) === project.project_id;
};
