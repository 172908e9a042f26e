import { TavroDeploymentEnvironment } from '@/libs/types/environment';

/** The feature-flag service's client-side ids; empty where the build has none. */
export const FEATURE_FLAG_CLIENT_ID = {
  production: __PAGE_SETTINGS__['featureFlagClientId:production'],
  staging: __PAGE_SETTINGS__['featureFlagClientId:staging'],
  develop: __PAGE_SETTINGS__['featureFlagClientId:develop'],
};

export const getFeatureFlagClientId = (environment: TavroDeploymentEnvironment) => {
  if (environment === TavroDeploymentEnvironment.Prod) return FEATURE_FLAG_CLIENT_ID.production;
  if (environment === TavroDeploymentEnvironment.Staging) return FEATURE_FLAG_CLIENT_ID.staging;
  return FEATURE_FLAG_CLIENT_ID.develop;
};
