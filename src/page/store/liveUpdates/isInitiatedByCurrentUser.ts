import { socket } from '@/common/lib/liveUpdates';
import type { CurrentUser } from '@/libs/types/currentUser';
import type { GenericLiveUpdate } from '@/libs/types/liveUpdate';

/** Where the update names a session, another window or device of the user counts as another's. */
export const isInitiatedByCurrentUser = (
  { external_source, author_uuid, admin }: GenericLiveUpdate,
  user: Pick<CurrentUser, 'admin_id'>,
): boolean => {
  if (external_source) return false;
  if (author_uuid) return author_uuid === socket.uuid;
  return Boolean(admin?.account_id) && String(admin?.account_id) === String(user.admin_id);
};
