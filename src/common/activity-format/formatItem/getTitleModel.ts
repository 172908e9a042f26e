import type { ActivityItem } from '../types';

/** The entity that a title speaks of: as it is now, or as it was before it was deleted. */
export const getTitleModel = ({ activity_type, before_data, after_data }: ActivityItem) =>
  activity_type === 'delete' ? before_data : after_data;
