import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';

/** Whether the service resolves the filters; until the flags are known it doesn't. */
export const isSearchBeyondLimitsOn = (): boolean =>
  featureFlags.isReady && featureFlags.isFeatureEnabled(FeatureFlag.SearchBeyondLimits);
