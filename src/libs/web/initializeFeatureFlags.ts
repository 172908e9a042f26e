import { config } from '@/libs/config/config';
import type { FeatureFlagIdentity } from '@/libs/featureFlags/FeatureFlagClientAdapter';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { getFeatureFlagIdentityConfigFromAccount } from '@/libs/featureFlags/getFeatureFlagIdentityConfigFromAccount';
import type { AccountEntry } from '@/libs/types/accountEntry';
import type { TavroDeploymentEnvironment } from '@/libs/types/environment';
import { createFeatureFlagServiceClient } from './createFeatureFlagServiceClient';
import { FeatureFlagServiceWebAdapter } from './FeatureFlagServiceWebAdapter';

export const initializeFeatureFlagsClient = (
  identity: FeatureFlagIdentity | undefined,
  environment: TavroDeploymentEnvironment,
  createClient = createFeatureFlagServiceClient,
) => featureFlags.initialize(new FeatureFlagServiceWebAdapter(identity, environment, createClient));

/** Ends when flags can be read; without an account the service is asked anonymously. */
export const initializeFeatureFlags = (account?: AccountEntry) =>
  initializeFeatureFlagsClient(
    account && getFeatureFlagIdentityConfigFromAccount(account),
    config.environment,
  );
