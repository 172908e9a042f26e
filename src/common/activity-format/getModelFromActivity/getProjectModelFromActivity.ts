/*
 * Renames a project's fields, drops company_id and vacation, and makes the creator its
 * project_manager.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { type ActivityModel, transform } from './transform';

export const getProjectModelFromActivity = (record: ActivityRecord): ActivityModel =>
  transform(record, {
    company_id: null,
    vacation: null,
    common: 'all_pms_schedule',
    budget: 'budget_total',
    project_name: 'name',
    project_desc: 'notes',
    // The id may come as text: "12" is stored as 12.
    creator_id: (accountId) => ['project_manager', Number(accountId)],
  });
