/*
 * Flattens a company's preferences into the company itself, after transform has dropped company_id
 * and two JSON texts have been parsed.
 */
import type { ActivityRecord } from '@/libs/types/activityRecord';
import { isRecord } from '@/libs/utils/records';
import { parseJsonField } from './parseJsonField';
import { type ActivityModel, transform } from './transform';

export const getCompanyModelFromActivity = (record: ActivityRecord): ActivityModel => {
  const model = transform(record, { company_id: null });
  parseJsonField(model, 'work_days_hours');
  parseJsonField(model, 'company_prefs');
  // Preferences win over fields of the same name: currency EUR with company_prefs
  // {"currency":"USD"} ends as USD.
  const { company_prefs, ...fields } = model;
  return isRecord(company_prefs) ? { ...fields, ...company_prefs } : model;
};
