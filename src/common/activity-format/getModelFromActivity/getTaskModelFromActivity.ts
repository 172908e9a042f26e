/*
 * Renames four task fields, creator_id to created_by among them; company_id stays, as nothing here
 * drops it.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { type ActivityModel, transform } from './transform';

export const getTaskModelFromActivity = (record: ActivityRecord): ActivityModel =>
  transform(record, {
    creator_id: 'created_by',
    repeat_end: 'repeat_end_date',
    task_name: 'name',
    task_notes: 'notes',
  });
