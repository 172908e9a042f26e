/*
 * Decides whether a user sees a saved view: personal views go by ownership, shared ones by account
 * type and page.
 */
import type { View } from '@/libs/types/view';
import { isOwnPersonalView } from '../acl/conditions';
import type { RightsUser } from '../acl/types';
import { getUserAccess } from './roles';

type ViewFields = Pick<View, 'personal' | 'created_by'> & {
  settings: Pick<View['settings'], 'page'>;
};

const MANAGEMENT_PAGES = ['manage-people', 'manage-projects'];

export const isViewPageAccessibleByMembers = (view: Pick<ViewFields, 'settings'>): boolean =>
  !MANAGEMENT_PAGES.includes(view.settings.page);

export function userCanSeeView(user: RightsUser, view: ViewFields): boolean {
  // A view counts as shared only when `personal` is exactly false; an unset value is treated as
  // personal.
  if (view.personal !== false) return isOwnPersonalView(user, { entity: view });
  return !getUserAccess(user).isMember() || isViewPageAccessibleByMembers(view);
}
