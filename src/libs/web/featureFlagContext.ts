import type { FeatureFlagIdentity } from '@/libs/featureFlags/FeatureFlagClientAdapter';
import type { TavroDeploymentEnvironment } from '@/libs/types/environment';

const NONE = 'NONE';

/** Whom the feature-flag service is asked for; without an identity, nobody in particular. */
export const getFeatureFlagContext = (
  environment: TavroDeploymentEnvironment,
  identity?: FeatureFlagIdentity,
) => ({
  kind: 'user',
  key: identity ? `${identity.cid}-${identity.admin_id}` : NONE,
  environment,
  name: identity?.name ?? NONE,
  accountId: identity?.admin_id ?? NONE,
  accountType: identity?.account_type_id ?? NONE,
  companyId: identity?.cid ?? NONE,
});

export type FeatureFlagContext = ReturnType<typeof getFeatureFlagContext>;
