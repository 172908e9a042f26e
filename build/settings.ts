import { TAVRO_DEPLOYMENT_ENVIRONMENTS } from '../src/libs/types/environment.ts';

type Environment = Record<string, string | undefined>;

/** The environment variable that the build reads, and the value without it. */
type Setting = readonly [variable: string, fallback?: string];

/**
 * Settings of a build, grouped by who reads them; a value is compiled into those programs and
 * goes nowhere else. The README's table says what each is for.
 *
 * The hosts of "local" are all `localOrigin`, where dev/service listens. To point a built page at
 * a service on another port, start its browser (or the desktop runtime) with
 * `--host-resolver-rules="MAP 127.0.0.1:4173 127.0.0.1:<port>"`.
 */
const FOR_SHELL_AND_PAGE = {
  deploymentEnv: ['TAVRO_DEPLOYMENT_ENV', 'local'],
  serviceDomain: ['TAVRO_SERVICE_DOMAIN', 'tavro.example'],
  localOrigin: ['TAVRO_LOCAL_ORIGIN', 'http://127.0.0.1:4173'],
  errorReportingDsn: ['TAVRO_ERROR_REPORTING_DSN'],
} as const satisfies Record<string, Setting>;

const FOR_SHELL = {
  buildMode: ['TAVRO_BUILD_MODE', 'production'],
  updateHost: ['TAVRO_UPDATE_HOST', 'https://update.tavro.example'],
  publicSite: ['TAVRO_PUBLIC_SITE', 'https://www.tavro.example'],
  'googleClientId:develop': ['TAVRO_GOOGLE_CLIENT_ID_DEVELOP'],
  'googleClientId:staging': ['TAVRO_GOOGLE_CLIENT_ID_STAGING'],
  'googleClientId:prod': ['TAVRO_GOOGLE_CLIENT_ID_PROD'],
  'googleClientSecret:develop': ['TAVRO_GOOGLE_CLIENT_SECRET_DEVELOP'],
  'googleClientSecret:staging': ['TAVRO_GOOGLE_CLIENT_SECRET_STAGING'],
  'googleClientSecret:prod': ['TAVRO_GOOGLE_CLIENT_SECRET_PROD'],
} as const satisfies Record<string, Setting>;

const FOR_PAGE = {
  'analyticsApiKey:develop': ['TAVRO_ANALYTICS_API_KEY_DEVELOP'],
  'analyticsApiKey:staging': ['TAVRO_ANALYTICS_API_KEY_STAGING'],
  'analyticsApiKey:prod': ['TAVRO_ANALYTICS_API_KEY_PROD'],
  'featureFlagClientId:develop': ['TAVRO_FEATURE_FLAG_CLIENT_ID_DEVELOP'],
  'featureFlagClientId:staging': ['TAVRO_FEATURE_FLAG_CLIENT_ID_STAGING'],
  'featureFlagClientId:production': ['TAVRO_FEATURE_FLAG_CLIENT_ID_PRODUCTION'],
  supportChatApiBase: ['TAVRO_SUPPORT_CHAT_API_BASE'],
  'supportChatAppId:customers': ['TAVRO_SUPPORT_CHAT_APP_ID_CUSTOMERS'],
  'supportChatAppId:test': ['TAVRO_SUPPORT_CHAT_APP_ID_TEST'],
} as const satisfies Record<string, Setting>;

/** Signing and notarisation of the macOS build; no program ever carries them. */
const FOR_PACKAGING = {
  appleId: ['TAVRO_APPLE_ID'],
  appleIdPassword: ['TAVRO_APPLE_ID_PASSWORD'],
  teamId: ['TAVRO_APPLE_TEAM_ID'],
  identity: ['TAVRO_APPLE_IDENTITY'],
} as const satisfies Record<string, Setting>;

// An empty variable counts as absent: build servers pass unset secrets on as empty text.
const read = <T extends Record<string, Setting>>(settings: T, env: Environment) =>
  Object.fromEntries(
    Object.entries(settings).map(([name, [variable, fallback = '']]) => [
      name,
      env[variable] || fallback,
    ]),
  ) as Record<keyof T, string>;

/** A running program takes an unknown environment for production, so none is built for one. */
const readForProgram = <T extends Record<string, Setting>>(settings: T, env: Environment) => {
  const known: readonly string[] = TAVRO_DEPLOYMENT_ENVIRONMENTS;
  const values = read({ ...FOR_SHELL_AND_PAGE, ...settings }, env);
  if (known.includes(values.deploymentEnv)) return values;
  const names = known.map((name) => `"${name}"`).join(', ');
  throw new Error(`TAVRO_DEPLOYMENT_ENV is "${values.deploymentEnv}", which is none of ${names}.`);
};

export const shellSettings = (env: Environment) => {
  const settings = readForProgram(FOR_SHELL, env);
  const { buildMode, updateHost } = settings;
  // A running program takes an unknown mode for production.
  const isTrial = ['development', 'test'].includes(buildMode);
  if (isTrial || updateHost.startsWith('https://')) return settings;
  throw new Error(
    `TAVRO_UPDATE_HOST is "${updateHost}": a production build takes updates only from an address that begins with "https://".`,
  );
};
export const pageSettings = (env: Environment) => readForProgram(FOR_PAGE, env);
export const packagingSettings = (env: Environment) => read(FOR_PACKAGING, env);

export type ShellSettings = ReturnType<typeof shellSettings>;
export type PageSettings = ReturnType<typeof pageSettings>;
