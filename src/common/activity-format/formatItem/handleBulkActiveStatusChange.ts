import type { ActivityItem } from '../types';
import { getSides } from './sides';

/** Puts a status that can be read beside a bulk change of the `active` flag. */
export const handleBulkActiveStatusChange = (item: ActivityItem): void => {
  const { before, after } = getSides(item);
  if (!before || !after || !('active' in before)) return;
  before.status = null;
  after.status = Number(after.active) ? 'Active' : 'Archived';
};
