import { config } from '@/libs/config/config';
import { createDesktopConfigAdapter } from '@/libs/config/createDesktopConfigAdapter';
import { API_HOSTNAMES, APP_HOSTNAMES } from '@/libs/constants/hostnames';
import { TavroBuildMode, TavroDeploymentEnvironment } from '@/libs/types/environment';

export const APP_HOST = APP_HOSTNAMES[TavroDeploymentEnvironment.Prod];
export const API_HOST = API_HOSTNAMES[TavroDeploymentEnvironment.Prod];

const adapter = createDesktopConfigAdapter({
  buildMode: TavroBuildMode.Test,
  environment: TavroDeploymentEnvironment.Prod,
  locale: 'en-US',
});

let isInitialized = false;

/** The window page's configuration, for the production hosts; later calls change nothing. */
export const initializeTestConfig = (): void => {
  if (!isInitialized) config.initialize(adapter);
  isInitialized = true;
};

/** The same, for a service that listens here. */
export const initializeTestConfigFor = (origin: string): void => {
  const api = { ...adapter.api, hostname: origin, apiHostname: origin, socketServer: origin };
  config.initialize({ ...adapter, api });
};
