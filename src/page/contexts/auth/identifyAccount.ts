import { logWarning } from '@/common/lib/logFailure';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { getFeatureFlagIdentityConfigFromAccount } from '@/libs/featureFlags/getFeatureFlagIdentityConfigFromAccount';
import type { AccountEntry } from '@/libs/types/accountEntry';

/** Has the feature flags follow the account; without them the program runs on their defaults. */
export const identifyAccount = async (
  entry: Pick<AccountEntry, 'account' | 'company'>,
): Promise<void> => {
  try {
    await featureFlags.identify(getFeatureFlagIdentityConfigFromAccount(entry));
  } catch (error) {
    logWarning(error);
  }
};
