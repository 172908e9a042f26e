/*
 * Lays a saved form over the held preferences. The listed input fields go through toStoredFields,
 * and work hours in the reply win over those in the input.
 */
import type { CompanyPreferences } from '@/libs/types/companyPreferences';
import {
  COMPANY_PREFS_INPUT_FIELDS,
  type CompanyPrefsInput,
  type WorkHoursReply,
} from '../../actions/companyPrefs/actionRecords';
import { toStoredFields } from './formatCompanyPrefs';

const pickInput = (inputData: CompanyPrefsInput): CompanyPrefsInput => {
  const entries = COMPANY_PREFS_INPUT_FIELDS.map((field) => [field, inputData[field]] as const);
  // A field left in as undefined would pass through toStoredFields with the rest and overwrite the
  // held value.
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
};

/** Takes the form's fields from the input, and the work hours as the service has stored them. */
export const applyCompanyPrefsInput = (
  state: CompanyPreferences,
  { inputData = {}, jsonData = {} }: { inputData?: CompanyPrefsInput; jsonData?: WorkHoursReply },
): CompanyPreferences => ({
  ...state,
  ...toStoredFields({
    ...pickInput(inputData),
    work_days_hours: jsonData.work_days_hours ?? inputData.work_days_hours,
    work_days_hours_history: jsonData.work_days_hours_history,
  }),
});
