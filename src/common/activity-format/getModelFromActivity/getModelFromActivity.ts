/*
 * Turns change records into store models by looking up a transformer under the record's item_type.
 * A single record gives what its transformer returns, a list gives one flat list of models. Input
 * without a matching transformer is handed back as the same object, so a caller can't take a new
 * object for granted.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { getAccountCoModelFromActivity } from './getAccountCoModelFromActivity';
import { getClientModelFromActivity } from './getClientModelFromActivity';
import { getCompanyModelFromActivity } from './getCompanyModelFromActivity';
import { getDepartmentModelFromActivity } from './getDepartmentModelFromActivity';
import { getHolidayModelFromActivity } from './getHolidayModelFromActivity';
import { getLoggedTimeModelFromActivity } from './getLoggedTimeModelFromActivity';
import { getMilestoneModelFromActivity } from './getMilestoneModelFromActivity';
import { getOneOffDayModelFromActivity } from './getOneOffDayModelFromActivity';
import { getPeopleModelFromActivity } from './getPeopleModelFromActivity';
import { getPhaseModelFromActivity } from './getPhaseModelFromActivity';
import { getProjectModelFromActivity } from './getProjectModelFromActivity';
import { getProjectTemplateModelFromActivity } from './getProjectTemplateModelFromActivity';
import { getStatusModelFromActivity } from './getStatusModelFromActivity';
import { getStatusTypeCoModelFromActivity } from './getStatusTypeCoModelFromActivity';
import { getTaskModelFromActivity } from './getTaskModelFromActivity';
import { getTimeOffModelFromActivity } from './getTimeOffModelFromActivity';
import { getTimeOffTypeModelFromActivity } from './getTimeOffTypeModelFromActivity';
import type { ActivityModel } from './transform';

/**
 * The keys are item_type values as the records carry them, some of them plural, such as milestones
 * and holidays. Being a Map, it finds nothing for a type like "constructor", which a plain object
 * would inherit.
 */
const TRANSFORMERS = new Map<string, (record: ActivityRecord) => ActivityModel | ActivityModel[]>([
  ['task', getTaskModelFromActivity],
  ['timeoff', getTimeOffModelFromActivity],
  ['logged_time', getLoggedTimeModelFromActivity],
  ['milestones', getMilestoneModelFromActivity],
  ['project', getProjectModelFromActivity],
  ['phase', getPhaseModelFromActivity],
  ['people', getPeopleModelFromActivity],
  ['account_co', getAccountCoModelFromActivity],
  ['timeoff_type', getTimeOffTypeModelFromActivity],
  ['department', getDepartmentModelFromActivity],
  ['client', getClientModelFromActivity],
  ['holidays', getHolidayModelFromActivity],
  ['status', getStatusModelFromActivity],
  ['status_type_co', getStatusTypeCoModelFromActivity],
  ['oneoff_days', getOneOffDayModelFromActivity],
  ['company', getCompanyModelFromActivity],
  ['project_template', getProjectTemplateModelFromActivity],
]);

/**
 * The changed entity in the form of the store's records; logged time gives a list. A record of a
 * kind that has no such form comes back itself.
 */
export const getModelFromActivity = (
  activity: ActivityRecord | ActivityRecord[],
): ActivityModel | ActivityModel[] => {
  // The first record decides for the whole list, so a list has to hold records of one kind. For an
  // empty list first is undefined, the lookup with an empty type fails, and the list comes back
  // itself.
  const [first] = [activity].flat();
  const getModel = TRANSFORMERS.get(first?.item_type ?? '');
  if (!getModel) return activity;
  // flatMap removes one level of lists: two logged_time records give [{ hours: 1 }] and [{ hours:
  // 2 }], which join to [{ hours: 1 }, { hours: 2 }]. Transformers that return one object are
  // unaffected.
  return Array.isArray(activity) ? activity.flatMap<ActivityModel>(getModel) : getModel(activity);
};
