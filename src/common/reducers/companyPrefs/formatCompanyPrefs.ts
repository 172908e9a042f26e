import type { CompanyPreferences, RawCompanyPreferences } from '@/libs/types/companyPreferences';
import type { CompanyPrefsPatch } from '../../actions/companyPrefs/actionRecords';
import { convertWorkDaysHoursHistory, toWorkDaysHours } from '../../lib/time/workDaysHours';

const readHistory = (history: CompanyPrefsPatch['work_days_hours_history']) =>
  convertWorkDaysHoursHistory(
    typeof history === 'string' ? history && JSON.parse(history) : history,
  ) || undefined;

/** The given fields, and no others, in the form of the store. */
export const toStoredFields = ({
  company_name,
  start_work_week,
  timeoff_approvals,
  work_days_hours,
  work_days_hours_history,
  ...fields
}: CompanyPrefsPatch): Partial<CompanyPreferences> => ({
  ...fields,
  ...(company_name && { company_name: String(company_name) }),
  ...(start_work_week !== undefined && { start_work_week: Number(start_work_week) }),
  ...(timeoff_approvals !== undefined && {
    timeoff_approvals: Boolean(Number(timeoff_approvals)),
  }),
  ...(work_days_hours !== undefined && { work_days_hours: toWorkDaysHours(work_days_hours) }),
  ...(work_days_hours_history !== undefined && {
    work_days_hours_history: readHistory(work_days_hours_history),
  }),
});

/** The single sign-on domains from their text. */
export const splitDomains = (domains: string): string[] => (domains ? domains.split(',') : []);

/** The previous record with the service's laid over it; a name that is held stays. */
export const formatCompanyPrefs = (
  state: Partial<CompanyPreferences>,
  cPrefs: RawCompanyPreferences,
): CompanyPreferences => ({
  ...state,
  start_work_week: 0,
  timeoff_approvals: false,
  work_days_hours: null,
  ...toStoredFields(cPrefs),
  company_name: String(state.company_name || cPrefs.company_name || ''),
  domains: typeof cPrefs.domains === 'string' ? splitDomains(cPrefs.domains) : [],
});
