import type {
  TavroBuildMode,
  TavroDeploymentEnvironment,
  ViravAze,
  ViravAzePlatform,
} from '@/libs/types/environment';

type ApiConfig = {
  apiHostname: string;
  hostname: string;
  /** Request addresses are always absolute, on the configured host. */
  preventRelativeHostname: boolean;
  root?: string;
  socketPath: string;
  socketServer: string;
  /** The deployment environment, or "static" for static files. */
  type: string;
  /** Default version segment of request addresses. */
  version: string;
};

type ReportsConfig = {
  domain: string;
  getLegacyPath: (path: string) => string;
  getPath: (path: string) => string;
};

/** The values that a process hands to `config` when it starts. */
export type ConfigClientAdapter = {
  api: ApiConfig;
  app: ViravAze;
  buildMode: TavroBuildMode;
  environment: TavroDeploymentEnvironment;
  /** Events that the request layer fires on the page; the shell has none. */
  events?: { noSession: Event };
  /** Height in hours of every schedule item, in place of the item's own hours. */
  fixedHourHeight?: number;
  /** A feature preview only logs sub-domain switches. */
  isFeature: boolean;
  locale: string;
  platform: ViravAzePlatform;
  reports: ReportsConfig;
  requestClientId: string;
  shouldUseRefreshToken: boolean;
};
