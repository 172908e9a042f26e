/*
 * Maps item types to readable labels, one map for a single record and one for several.
 */
import { getNameById } from '../getNameById';

const targetLabels = {
  milestones: 'milestone',
  holidays: 'team holiday',
  people: 'person',
  timeoff_type: 'Time Off Type',
  log_time_lock: 'Lock logged time setting',
  project_template: 'project template',
};

/**
 * Types that aren't listed keep their raw name, even for a count above 1.
 */
const batchTargetLabels = {
  project: 'projects',
  people: 'people',
  holidays: 'public holidays',
  task: 'tasks',
  timeoff: 'timeoffs',
};

/** What so many records of an item type are called. */
export const getTargetLabel = (itemType: string, count = 1): string =>
  getNameById(count > 1 ? batchTargetLabels : targetLabels, itemType) ?? itemType;
