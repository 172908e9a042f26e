/*
 * Renames milestone_name to name and repeats milestone_id as id, so 4 stands under both keys.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { type ActivityModel, transform } from './transform';

export const getMilestoneModelFromActivity = (record: ActivityRecord): ActivityModel => {
  const model = transform(record, { company_id: null, milestone_name: 'name' });
  return { ...model, id: model.milestone_id };
};
