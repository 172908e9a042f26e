/*
 * Drops company_id and stores budget as budget_total and phase_name as name.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { type ActivityModel, transform } from './transform';

export const getPhaseModelFromActivity = (record: ActivityRecord): ActivityModel =>
  transform(record, { company_id: null, budget: 'budget_total', phase_name: 'name' });
