/*
 * Words what was acted on: bulk operations count their ids, as in "3 projects", and other items
 * get an article, except company and the time lock.
 */
import { isBulkOp } from '../predicates';
import type { ActivityItem } from '../types';
import { getTargetLabel } from './targetLabels';

export const getActionTarget = (afItem: ActivityItem): string => {
  const { item_type, item_ids = [] } = afItem;
  if (item_type === 'company') return 'team settings';
  if (isBulkOp(afItem)) return `${item_ids.length} ${getTargetLabel(item_type, item_ids.length)}`;
  const label = getTargetLabel(item_type);
  return item_type === 'log_time_lock' ? label : `a ${label}`;
};
