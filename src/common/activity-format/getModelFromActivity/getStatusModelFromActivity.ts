import type { ActivityRecord } from '@/libs/types/activityRecord';
import { type ActivityModel, transform } from './transform';

/** In the form of the service's replies. */
export const getStatusModelFromActivity = (
  record: ActivityRecord,
): { status: ActivityModel[] } => ({
  status: [transform(record, { company_id: null })],
});
