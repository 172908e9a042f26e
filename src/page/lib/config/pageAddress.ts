import { sanitizeBuildMode, sanitizeDeploymentEnv } from '@/libs/environment/environment';

const readParameter = (name: string) => new URLSearchParams(window.location.search).get(name) ?? '';

// Both serve start-up only: navigation inside the page may drop the address's query.
export const getRenderProcessBuildMode = () => sanitizeBuildMode(readParameter('BUILD_MODE'));
export const getRenderProcessDeploymentEnv = () =>
  sanitizeDeploymentEnv(readParameter('DEPLOYMENT_ENV'));
