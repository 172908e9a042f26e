import type {
  CompanyPrefsInput,
  CompanyPrefsPatch,
  CompanyPrefsPatchedAction,
  CompanyPrefsSavedAction,
  WorkHoursReply,
} from './actionRecords';
import { UPDATE_COMPANY_PREFS_SUCCESS } from './actionTypes';

/** A field that the form lacks, such as an unticked box, becomes null. */
const readForm = (form: FormData): CompanyPrefsInput => {
  const read = (name: string) => form.get(name) as string | null;
  const symbol = read('currency_symbol');
  return {
    timezone: read('timezones'),
    currency: read('currency'),
    sso_required: read('company[sso_required]') as CompanyPrefsInput['sso_required'],
    domains: read('company[domains]'),
    currency_symbol: symbol === 'null' ? null : symbol,
    start_work_week: Number(read('start_work_week')),
    work_days_hours: form.getAll('work_days_hours[]').map(Number),
    hide_non_wk_days: read('hide_non_wk_days'),
    time_format_24h: read('time_format_24h'),
    share_link_enabled: read('share_link_enabled'),
    share_link_all_members_enabled: read('share_link_all_members_enabled'),
  };
};

/** The record of a saved settings form, from the form itself or from the service's reply. */
export const updatedCompanyPrefs = (
  inputData: FormData | CompanyPrefsInput,
  jsonData?: WorkHoursReply,
): CompanyPrefsSavedAction => ({
  type: UPDATE_COMPANY_PREFS_SUCCESS,
  inputData: inputData instanceof FormData ? readForm(inputData) : inputData,
  jsonData,
});

/** The record of a change that the service already knows. */
export const updateCompanyPrefsNoRequest = (
  payload: CompanyPrefsPatch,
): CompanyPrefsPatchedAction => ({ type: UPDATE_COMPANY_PREFS_SUCCESS, noRequest: true, payload });
