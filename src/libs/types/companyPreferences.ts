import type { Flag } from './flag';
import type { RawWorkDaysHoursHistory, WorkDaysHours, WorkDaysHoursHistory } from './workDaysHours';

/** Null stands for what the work-time form left out, an unticked box for one. */
type SharedCompanyPreferences = {
  company_hostname?: string;
  hide_non_wk_days?: Flag | string | null;
  /** 1 for the 24-hour clock. */
  time_format_24h?: Flag | string | null;
  timezone?: string | null;
  /** A currency code. */
  currency?: string | null;
  currency_symbol?: string | null;
  sso_required?: 'google' | 'saml' | '' | null;
  saml_sso_enabled?: Flag | boolean;
  share_link_enabled?: Flag | boolean | string | null;
  share_link_all_members_enabled?: Flag | boolean | string | null;
  prompts?: number[];
  /** Above 0 where the company logs time. */
  time_tracking?: number | null;
};

export type CompanyPreferences = SharedCompanyPreferences & {
  company_name: string;
  /** First day of the week, 0 for Sunday. */
  start_work_week: number;
  work_days_hours: WorkDaysHours | null;
  work_days_hours_history?: WorkDaysHoursHistory;
  timeoff_approvals: boolean;
  /** A text after the work-time form was saved. */
  domains: string[] | string | null;
};

/** As the service sends them; every field may be missing from a reply to a change. */
export type RawCompanyPreferences = SharedCompanyPreferences & {
  company_name?: string | number;
  start_work_week?: number | string | null;
  /** The hours, or their JSON text. */
  work_days_hours?: WorkDaysHours | string | null;
  work_days_hours_history?: RawWorkDaysHoursHistory | WorkDaysHoursHistory;
  timeoff_approvals?: Flag | boolean | string;
  /** Joined by commas. */
  domains?: string | string[] | null;
};
