/*
 * Reads and saves the company's preferences, and brings the store up to date once the service has
 * answered. Each save awaits its request before it dispatches, so a refused one rejects and leaves
 * the stored preferences as they were. Settings forms end in a record from `updatedCompanyPrefs`,
 * other changes in a patch from `updateCompanyPrefsNoRequest`.
 */
import { setLocaleWeekStart } from '@/libs/dates/localeWeekStart';
import type { RawCompanyPreferences } from '@/libs/types/companyPreferences';
import { api3 } from '../../api3/api3';
import { splitDomains } from '../../reducers/companyPrefs/formatCompanyPrefs';
import type { AppThunk } from '../../state/appThunk';
import type { CompanyPrefsFetchedAction } from './actionRecords';
import { FETCH_COMPANY_PREFS_SUCCESS } from './actionTypes';
import { updateCompanyPrefsNoRequest, updatedCompanyPrefs } from './updatedCompanyPrefs';

/** Stores the preferences that came with the sign-in. */
export const setCompanyPrefs =
  (companyPrefs: RawCompanyPreferences): AppThunk =>
  (dispatch) => {
    dispatch<CompanyPrefsFetchedAction>({ type: FETCH_COMPANY_PREFS_SUCCESS, companyPrefs });
  };

export const fetchCompanyPrefs = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(setCompanyPrefs(await api3.fetchCompanyPrefs()));
};

const FIELDS_OF_THE_REPLY = [
  'currency_symbol',
  'share_link_enabled',
  'share_link_all_members_enabled',
] as const;

/** Saves the work-time form. */
export const updateCompanyPrefs =
  (data: FormData): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const reply = await api3.updateCompanyPrefs({ data });
    const weekStart = Number(data.get('start_work_week'));
    // Has to come before the dispatch below, which stores the new week start: after it the two
    // would be equal and the locale would stay behind.
    if (weekStart !== getState().companyPrefs.start_work_week) setLocaleWeekStart(weekStart);
    // The reply's values replace the form's before the form is read for the store. A null turns
    // into the text 'null' on the way, which for the currency symbol is read back as null. A field
    // that the reply lacks keeps the form's value.
    for (const field of FIELDS_OF_THE_REPLY) {
      if (reply[field] !== undefined) data.set(field, String(reply[field]));
    }
    const { work_days_hours, work_days_hours_history } = reply;
    dispatch(updatedCompanyPrefs(data, { work_days_hours, work_days_hours_history }));
  };

export const updateCompanyPrefsV2 =
  (data: RawCompanyPreferences): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await api3.updateCompanyPrefsV2({ data });
    dispatch(updateCompanyPrefsNoRequest(data));
  };

export const updateCompanyPrompts =
  (prompts: number | number[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Takes one prompt or a list: 7 and [7] are both sent as [7]. The store gets the list from the
    // reply.
    const reply = await api3.saveCompanyPrompts([prompts].flat());
    dispatch(updateCompanyPrefsNoRequest({ prompts: reply.prompts }));
  };

export const updateCompanyShareLinkPrefs =
  (data: RawCompanyPreferences): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updatedCompanyPrefs(await api3.updateCompanyShareLinkPrefs({ data })));
  };

export const updateSecurityPrefs =
  (data: FormData): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { domains, ...reply } = await api3.updateSecurityPrefs({ data });
    // Domains may come as one text: 'acme.io,acme.com' becomes ['acme.io', 'acme.com'].
    const domainList = typeof domains === 'string' ? splitDomains(domains) : domains;
    dispatch(updatedCompanyPrefs({ ...reply, domains: domainList }));
  };

/**
 * Dispatches nothing: the answer goes to the caller alone.
 */
export const validateCompanyHostname =
  (hostname: string): AppThunk<Promise<unknown>> =>
  () =>
    api3.validateCompanyHostname({ data: { new_host: hostname, ajax: 1 } });

export const updateCompanyNameHostname =
  (name: string, hostname: string): AppThunk<ReturnType<typeof api3.updateCompanyNameHostname>> =>
  async (dispatch) => {
    const data = new FormData();
    data.set('Company[company_name]', name);
    data.set('Company[hostname]', hostname);
    const reply = await api3.updateCompanyNameHostname({ data });
    // The store takes only the company from the reply, while the caller gets the reply whole.
    dispatch(updateCompanyPrefsNoRequest(reply.company));
    return reply;
  };
