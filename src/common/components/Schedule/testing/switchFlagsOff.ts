import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { asyncNoop, noop, noopFalse } from '@/libs/utils/noop';

/** Ends when flags can be read; all of them are off. */
export const switchFlagsOff = async (): Promise<void> => {
  if (featureFlags.isReady) return;
  await featureFlags.initialize({
    isReady: true,
    initialize: async () => ({}),
    getFlagVariant: noopFalse,
    identify: asyncNoop,
    addChangeHandler: noop,
    removeChangeHandler: noop,
  });
};
