import type { FeatureFlagChangeHandler } from '@/libs/featureFlags/FeatureFlagClientAdapter';
import { asyncNoop, noop } from '@/libs/utils/noop';
import type { FeatureFlagContext } from './featureFlagContext';

export type FeatureFlagServiceClient = {
  /** Ends when the values are known or can't be had; never fails. */
  waitUntilReady(): Promise<void>;
  variation(key: string): unknown;
  /** Ends when the values for the new context are known. */
  identify(context: FeatureFlagContext): Promise<void>;
  on(event: 'change', handler: FeatureFlagChangeHandler): void;
  off(event: 'change', handler: FeatureFlagChangeHandler): void;
};

export type FeatureFlagServiceClientFactory = (
  clientSideId: string,
  context: FeatureFlagContext,
) => FeatureFlagServiceClient;

const silentClient: FeatureFlagServiceClient = {
  waitUntilReady: asyncNoop,
  variation: noop,
  identify: asyncNoop,
  on: noop,
  off: noop,
};

// The page draws nothing while it waits for flags, so a stalled connection must not hold it up.
const PATIENCE_SECONDS = 4;

const failWhenLate = () =>
  new Promise<never>((_resolve, reject) => {
    setTimeout(
      () => reject(new Error('The feature-flag service did not answer in time')),
      PATIENCE_SECONDS * 1000,
    );
  });

/** Without a client-side id the client stays silent and no flag has a value. */
export const createFeatureFlagServiceClient: FeatureFlagServiceClientFactory = (
  clientSideId,
  context,
) => {
  if (!clientSideId) return silentClient;

  const loading = import('launchdarkly-js-client-sdk').then(({ initialize }) =>
    initialize(clientSideId, context, { diagnosticOptOut: true, fetchGoals: false }),
  );
  let loaded: Awaited<typeof loading> | undefined;

  return {
    async waitUntilReady() {
      try {
        loaded = await loading;
        await loaded.waitForInitialization(PATIENCE_SECONDS);
      } catch {
        // Flags then have no value, which reads as off.
      }
    },
    variation: (key) => loaded?.variation(key),
    async identify(newContext) {
      const client = await loading;
      await Promise.race([client.identify(newContext), failWhenLate()]);
    },
    on: (event, handler) => void loading.then((client) => client.on(event, handler), noop),
    off: (event, handler) => void loading.then((client) => client.off(event, handler), noop),
  };
};
