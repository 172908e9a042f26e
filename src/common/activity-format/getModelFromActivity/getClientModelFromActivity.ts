/*
 * Renames client_name to name and drops six bookkeeping fields; the other fields, such as
 * client_id, pass through unchanged.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { type ActivityModel, transform } from './transform';

export const getClientModelFromActivity = (record: ActivityRecord): ActivityModel =>
  transform(record, {
    active: null,
    client_desc: null,
    company_id: null,
    created: null,
    creator_id: null,
    modified: null,
    client_name: 'name',
  });
