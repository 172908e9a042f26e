/*
 * Describes the requests for a company's settings and shared links as a table, which operationsOf
 * turns into functions. Each entry names the verb, the group of addresses and the path; its
 * payload function, where there is one, maps the caller's arguments to what is sent. Entries
 * without a payload belong to operations that take no arguments.
 */
import type { RawCompanyPreferences } from '@/libs/types/companyPreferences';
import type { CurrentUser } from '@/libs/types/currentUser';
import { operationsOf } from './operationsOf';

/**
 * For the entries with the verb `form`, whose fields the caller has already packed.
 */
type WithForm = { data: FormData };
type SharedLink = { filters: unknown; scheduleView: unknown };

/**
 * The payload functions in the table carry no types of their own and take them from these
 * signatures, so a changed parameter has to be changed here first.
 */
type CompanySettingsOperations = {
  fetchCompanyPrefs: () => Promise<RawCompanyPreferences>;
  updateCompanyPrefs: (params: WithForm) => Promise<RawCompanyPreferences>;
  updateCompanyPrefsV2: (params: { data: RawCompanyPreferences }) => Promise<unknown>;
  saveCompanyPrompts: (promptIds: number[]) => Promise<Pick<RawCompanyPreferences, 'prompts'>>;
  updateSecurityPrefs: (params: WithForm) => Promise<RawCompanyPreferences>;
  updateCompanyShareLinkPrefs: (params: {
    data: RawCompanyPreferences;
  }) => Promise<RawCompanyPreferences>;
  validateCompanyHostname: (params: {
    data: { new_host: string; ajax: number };
  }) => Promise<unknown>;
  updateCompanyNameHostname: (params: WithForm) => Promise<{ company: RawCompanyPreferences }>;
  fetchCompanySso: () => Promise<CurrentUser['companySso']>;
  createSharedLink: (link: SharedLink) => Promise<unknown>;
  cancelPastSharedLinks: () => Promise<unknown>;
};

/** Only a page that comes from the web-app host can call these. */
export const companySettings = operationsOf<CompanySettingsOperations>({
  fetchCompanyPrefs: { verb: 'get', at: 'settings', path: 'companyprefs' },
  updateCompanyPrefs: {
    verb: 'form',
    at: 'settings',
    path: 'work-time',
    payload: ({ data }) => data,
  },
  updateCompanyPrefsV2: {
    verb: 'put',
    at: 'settings',
    path: 'companyprefs',
    payload: ({ data }) => data,
  },
  saveCompanyPrompts: {
    verb: 'put',
    at: 'settings',
    path: 'companyprefs',
    // The ids travel as one value under a bracketed key, not as a repeated one: [32, 33] goes out
    // as prompts%5B%5D=32%2C33.
    payload: (promptIds) => ({ 'prompts[]': promptIds.join(',') }),
  },
  updateSecurityPrefs: {
    verb: 'form',
    at: 'settings',
    path: 'security',
    payload: ({ data }) => data,
  },
  updateCompanyShareLinkPrefs: {
    verb: 'post',
    at: 'settings',
    path: 'share-link-prefs',
    payload: ({ data }) => data,
  },
  validateCompanyHostname: {
    verb: 'get',
    at: 'settings',
    path: 'ck-host',
    payload: ({ data }) => data,
  },
  updateCompanyNameHostname: {
    verb: 'form',
    at: 'settings',
    path: 'update-company-hostname',
    payload: ({ data }) => data,
  },
  fetchCompanySso: { verb: 'get', at: 'settings', path: 'get-company-sso' },

  createSharedLink: {
    verb: 'post',
    at: 'share',
    path: 'create-shared-link',
    // Renames the view for the service. Filters of [1] with the view "people" go out as
    // filters=%5B1%5D&schedule_view=people, the list as JSON text.
    payload: ({ filters, scheduleView }) => ({ filters, schedule_view: scheduleView }),
  },
  cancelPastSharedLinks: { verb: 'post', at: 'share', path: 'cancel-past-links' },
});
