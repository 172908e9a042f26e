import { LINEAR_CYCLES_INTEGRATION_CONFIG_RESYNC_PATH, Resources } from '../Resources';

export const MAX_ATTEMPTS = 2;
export const LOGIN_PATH = '/login';
export const SETTINGS_BASE_URI = 'admin-api/';
export const API3_BASE_URI = 'svc/api3/v3/';

/** Served by the settings base of the API host. */
export const SETTINGS_RESOURCES: readonly string[] = [
  'timezones',
  'get-company-sso',
  'delete-account',
  'api-token',
];

/** Served at the root of the web-app host. */
export const TOP_LEVEL_RESOURCES: readonly string[] = [
  'auto-log-time',
  'example-data',
  LINEAR_CYCLES_INTEGRATION_CONFIG_RESYNC_PATH,
  Resources.LinearCyclesIntegrationConfig,
  Resources.MeApi,
  Resources.MePageData,
  Resources.MyCompanies,
  Resources.PageData,
  Resources.SearchAutocompleteQuery,
  Resources.SearchResolve,
  Resources.SharePageData,
];

/** Outside the newer API's base, only these take the bearer token. */
export const RESOURCES_WITH_TOKEN_AUTH: readonly string[] = [
  LINEAR_CYCLES_INTEGRATION_CONFIG_RESYNC_PATH,
  Resources.IntercomHash,
  Resources.LinearCyclesIntegrationConfig,
  Resources.SearchAutocompleteQuery,
  Resources.SearchResolve,
];

/** Posts that create nothing, so that a second one after a time-out does no harm. */
export const REPEATABLE_POSTS: readonly string[] = [
  'auto-log-time',
  LINEAR_CYCLES_INTEGRATION_CONFIG_RESYNC_PATH,
  Resources.LinearCyclesIntegrationConfig,
  Resources.SearchAutocompleteQuery,
  Resources.SearchResolve,
];
