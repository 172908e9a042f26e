import type { ConfigClientAdapter } from '@/libs/config/ConfigClientAdapter';
import { createDesktopConfigAdapter } from '@/libs/config/createDesktopConfigAdapter';
import { sanitizeBuildMode, sanitizeDeploymentEnv } from '@/libs/environment/environment';

const BUILD_MODE = sanitizeBuildMode(__SHELL_SETTINGS__.buildMode);
const DEPLOYMENT_ENV = sanitizeDeploymentEnv(__SHELL_SETTINGS__.deploymentEnv);

export const QuilloClientMainAdapter: ConfigClientAdapter = createDesktopConfigAdapter({
  buildMode: BUILD_MODE,
  environment: DEPLOYMENT_ENV,
  locale: 'en-US',
});
