import { switchFlagsOff } from '@/common/components/Schedule/testing/switchFlagsOff';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';

/** Shows the cycles of each company that has some; all other flags are off. */
export const switchCyclesOn = async (): Promise<void> => {
  await switchFlagsOff();
  featureFlags.setOverrides({ [FeatureFlag.LinearIntegration]: true });
};
