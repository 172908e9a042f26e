import { sharedSettings } from '@/libs/environment/sharedSettings';
import { TavroDeploymentEnvironment } from '@/libs/types/environment';

const { localOrigin, serviceDomain } = sharedSettings;

const hostnamesOf = (service: string): Record<TavroDeploymentEnvironment, string> => ({
  [TavroDeploymentEnvironment.Develop]: `https://${service}.develop.${serviceDomain}`,
  [TavroDeploymentEnvironment.Local]: localOrigin,
  [TavroDeploymentEnvironment.Prod]: `https://${service}.${serviceDomain}`,
  [TavroDeploymentEnvironment.Staging]: `https://${service}.staging.${serviceDomain}`,
});

/** Origins of the web app, which also serves most of the REST API. */
export const APP_HOSTNAMES = hostnamesOf('app');

/** Outside "local", request addresses depend on these beginning with "https://api.". */
export const API_HOSTNAMES = hostnamesOf('api');

export const LIVEUPDATES_HOSTNAMES = hostnamesOf('live');

/** Origin of the pictures that the service hands out, the same in every environment. */
export const CONTENT_HOSTNAME = `https://content.${serviceDomain}`;
