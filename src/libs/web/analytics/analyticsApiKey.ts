import { sanitizeDeploymentEnv } from '@/libs/environment/environment';
import type { TavroDeploymentEnvironment } from '@/libs/types/environment';

type AnalyticsKey = `analyticsApiKey:${TavroDeploymentEnvironment}`;

const privateConfig: Partial<Record<AnalyticsKey, string>> = __PAGE_SETTINGS__;

/** The key of the environment that the build was made for; "local" has none. */
export const ANALYTICS_API_KEY =
  privateConfig[`analyticsApiKey:${sanitizeDeploymentEnv(__PAGE_SETTINGS__.deploymentEnv)}`];
