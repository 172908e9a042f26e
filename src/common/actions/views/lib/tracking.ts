import type { View } from '@/libs/types/view';
import { trackEvent } from '../../../lib/gtm';

type ViewEvent = 'view-applied' | 'view-added' | 'view-removed' | 'view-pinned' | 'view-unpinned';

export type ViewUpdateEventChange =
  'personal-to-shared' | 'shared-to-personal' | 'no-visibility-change';

const getChange = (view: View, prev: View): ViewUpdateEventChange => {
  if (view.personal === prev.personal) return 'no-visibility-change';
  return view.personal ? 'shared-to-personal' : 'personal-to-shared';
};

export const trackViewEvent = (name: ViewEvent, { id, personal, settings }: View): void =>
  trackEvent(name, { view_id: id, personal, current_page: settings.page });

export const trackViewUpdate = (view: View, prev: View): void =>
  trackEvent('view-updated', {
    view_id: view.id,
    change: getChange(view, prev),
    current_page: view.settings.page,
  });
