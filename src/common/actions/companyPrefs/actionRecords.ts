/*
 * Describes the records that put company preferences into the store. One type stands for a fetch,
 * the other for two kinds of change, which `noRequest` tells apart. When it is true, `payload`
 * holds a ready patch; when it is false or absent, `inputData` holds a saved form and `jsonData`
 * the work hours from the service's reply.
 */
import type { RawCompanyPreferences } from '@/libs/types/companyPreferences';
import type { FETCH_COMPANY_PREFS_SUCCESS, UPDATE_COMPANY_PREFS_SUCCESS } from './actionTypes';

export type WorkHoursReply = Pick<
  RawCompanyPreferences,
  'work_days_hours' | 'work_days_hours_history'
>;

/**
 * `CompanyPrefsInput` is derived from this list, so a field added here becomes part of that type
 * too.
 */
export const COMPANY_PREFS_INPUT_FIELDS = [
  'timezone',
  'currency',
  'sso_required',
  'domains',
  'currency_symbol',
  'start_work_week',
  'work_days_hours',
  'hide_non_wk_days',
  'time_format_24h',
  'share_link_enabled',
  'share_link_all_members_enabled',
] as const;

/** What a settings form changes: null empties a field, an absent field stays. */
export type CompanyPrefsInput = Pick<
  RawCompanyPreferences,
  (typeof COMPANY_PREFS_INPUT_FIELDS)[number]
>;

export type CompanyPrefsFetchedAction = {
  type: typeof FETCH_COMPANY_PREFS_SUCCESS;
  companyPrefs: RawCompanyPreferences;
};

/** The changed fields; a pushed change carries the history of work hours as JSON text. */
export type CompanyPrefsPatch = Omit<RawCompanyPreferences, 'work_days_hours_history'> & {
  work_days_hours_history?: RawCompanyPreferences['work_days_hours_history'] | string | null;
};

export type CompanyPrefsPatchedAction = {
  type: typeof UPDATE_COMPANY_PREFS_SUCCESS;
  noRequest: true;
  payload: CompanyPrefsPatch;
  isLiveUpdate?: boolean;
};

export type CompanyPrefsSavedAction = {
  type: typeof UPDATE_COMPANY_PREFS_SUCCESS;
  noRequest?: false;
  inputData?: CompanyPrefsInput;
  jsonData?: WorkHoursReply;
};

export type CompanyPrefsAction =
  CompanyPrefsFetchedAction | CompanyPrefsPatchedAction | CompanyPrefsSavedAction;
