import type { TavroDeploymentEnvironment } from '@/libs/types/environment';

type GoogleClientKey = `googleClient${'Id' | 'Secret'}:${TavroDeploymentEnvironment}`;

/** The build's Google clients by environment. */
export const privateConfig: Partial<Record<GoogleClientKey, string>> = {
  ...__SHELL_SETTINGS__,
  // Where dev/desktop answers in place of Google, any client will do.
  'googleClientId:local': 'stand-in',
  'googleClientSecret:local': 'stand-in',
};
