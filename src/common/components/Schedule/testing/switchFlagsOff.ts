import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { asyncNoop, noop, noopFalse } from '@/libs/utils/noop';

let initializing: Promise<void> | undefined;

/** Ends when flags can be read; all of them are off. */
export const switchFlagsOff = async (): Promise<void> => {
  if (featureFlags.isReady) return;
  // Others may have asked for the same in the meantime.
  initializing ??= featureFlags.initialize({
    isReady: true,
    initialize: async () => ({}),
    getFlagVariant: noopFalse,
    identify: asyncNoop,
    addChangeHandler: noop,
    removeChangeHandler: noop,
  });
  await initializing;
};
