import type { TavroDeploymentEnvironment } from '@/libs/types/environment';

type GoogleClientKey = `googleClient${'Id' | 'Secret'}:${TavroDeploymentEnvironment}`;

/** The build's Google clients by environment. */
export const privateConfig: Partial<Record<GoogleClientKey, string>> = __SHELL_SETTINGS__;
