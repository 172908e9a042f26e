import type { GenericLiveUpdate, LiveNotification } from '@/libs/types/liveUpdate';

const MANY_AT_ONCE = new Set([
  'batch_upsert',
  'batch_delete',
  'bulk_delete',
  'sync_complete',
  'import_complete',
  'preload_complete',
  'preload_error',
]);

/** Tasks have moved them. */
const hasPhaseDateChanged = ({ af_item }: LiveNotification) => {
  const { before_data } = (Array.isArray(af_item) ? undefined : af_item) ?? {};
  return Boolean(before_data && ('start_date' in before_data || 'end_date' in before_data));
};

const isSideEffect = (notification: LiveNotification) => {
  const { type, action = '', af_item, result } = notification;
  if (MANY_AT_ONCE.has(action)) return true;
  switch (action) {
    case 'replace':
    case 'bulk_update':
      if (result) return true;
      break;
    case 'import':
      if (type !== 'holidays') return true;
      break;
    case 'bulk_clone':
      if (type === 'milestones') return true;
      break;
    case 'update_via_project':
      if (type === 'people') return true;
      break;
    case 'update':
      if (type === 'phase' && hasPhaseDateChanged(notification)) return true;
      break;
    case 'delete':
      // Somebody has left the project.
      if (type === 'task' && af_item && 'batch_id' in af_item && af_item.batch_id) return true;
      break;
  }
  return type === 'Task' || type === 'project_dates' || type === 'task_meta';
};

/** Whether the change goes beyond what its author's page has done to its own store. */
export const shouldNotificationBeProcessedForCurrentUser = (update: GenericLiveUpdate): boolean =>
  'notification' in update && isSideEffect(update.notification);
