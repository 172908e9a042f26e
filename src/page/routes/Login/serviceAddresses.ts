import { config } from '@/libs/config/config';
import { sharedSettings } from '@/libs/environment/sharedSettings';
import { TavroDeploymentEnvironment } from '@/libs/types/environment';

const { serviceDomain } = sharedSettings;

export const SUPPORT_EMAIL = `support@${serviceDomain}`;

/** Where the service's web site takes new customers. */
export const getSignUpAddress = () => {
  const { environment } = config;
  const label = environment === TavroDeploymentEnvironment.Prod ? '' : `${environment}.`;
  return `https://signup.${label}${serviceDomain}/join`;
};
