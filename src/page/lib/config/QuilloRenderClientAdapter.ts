import type { ConfigClientAdapter } from '@/libs/config/ConfigClientAdapter';
import { createDesktopConfigAdapter } from '@/libs/config/createDesktopConfigAdapter';
import { getRenderProcessBuildMode, getRenderProcessDeploymentEnv } from './pageAddress';

const adapter = createDesktopConfigAdapter({
  buildMode: getRenderProcessBuildMode(),
  environment: getRenderProcessDeploymentEnv(),
  events: { noSession: new Event('noSession') },
  locale: navigator.language || 'en-US',
});

export const QuilloRenderClientAdapter: ConfigClientAdapter = {
  ...adapter,
  api: { ...adapter.api, root: '' },
};
