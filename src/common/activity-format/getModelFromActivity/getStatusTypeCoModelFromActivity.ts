/*
 * Drops company_id and passes every other field through unchanged.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { type ActivityModel, transform } from './transform';

export const getStatusTypeCoModelFromActivity = (record: ActivityRecord): ActivityModel =>
  transform(record, { company_id: null });
