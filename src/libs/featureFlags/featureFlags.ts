/*
 * Holds one client adapter and the values read from it, and exports a single shared instance.
 * `initialize` comes first: it starts the adapter, takes over its overrides and reads the value of
 * each `FeatureFlag` key, after which reading a flag needs no call to the adapter.
 * `isFeatureEnabled` looks at the overrides before the cache, while the two variant getters pass
 * them by. `identify` lets the adapter switch identity and then reads the values again.
 */
import { logger } from '@/libs/logger/logger';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import {
  FeatureFlag,
  type FeatureFlagVariant,
  isFeatureFlagVariant,
  isTargetedDebugLogFlagVariants,
  type TargetedDebugLogFlagVariants,
} from './FeatureFlag';
import type {
  FeatureFlagChangeHandler,
  FeatureFlagClientAdapter,
  FeatureFlagIdentity,
  FeatureFlagOverrides,
} from './FeatureFlagClientAdapter';

/** Answers flags from a cache, which only a start or a new identity rebuilds. */
export class FeatureFlags {
  private _clientAdapter: FeatureFlagClientAdapter | undefined;
  private _isInitializing = false;
  private _overrides: FeatureFlagOverrides = {};
  /**
   * Created with the object, so callers may wait before anyone has called `initialize`.
   */
  private readonly _readyPromise = promiseWithResolvers<void>();
  private readonly _cache = new Map<string, unknown>();

  async initialize(adapter: FeatureFlagClientAdapter): Promise<void> {
    if (this._isInitializing || this.isReady) {
      logger.warn('The feature flag service has already been initialized');
      return;
    }

    // Set before the first `await`, so a second call made meanwhile is turned away.
    this._isInitializing = true;
    this._clientAdapter = adapter;
    const { overrides } = await adapter.initialize();
    // Waiting callers go on in a later microtask, after the synchronous lines below have set the
    // overrides and filled the cache.
    this._readyPromise.resolve();
    // Replaces whatever `setOverrides` stored before the start, even when the adapter brings none.
    this._overrides = overrides ?? {};
    // Must come before the cache is filled, since `getReadyAdapter` throws while this is true.
    this._isInitializing = false;
    this.resetFlagsVariantsCache();
  }

  get isReady() {
    return Boolean(this._clientAdapter?.isReady) && !this._isInitializing;
  }

  waitForReady(): Promise<void> {
    return this._readyPromise.promise;
  }

  async identify(identity: FeatureFlagIdentity): Promise<void> {
    // If the adapter rejects, the next line is not reached and the values of the former identity
    // stay.
    await this.getReadyAdapter().identify(identity);
    this.resetFlagsVariantsCache();
  }

  getFlagVariant(key: string): boolean | FeatureFlagVariant | TargetedDebugLogFlagVariants {
    this.getReadyAdapter();
    const variant = this._cache.get(key);
    // A key without a value is plainly off and logs nothing, unlike null or an unknown string,
    // which reach the error below.
    if (variant === undefined) return false;
    if (typeof variant === 'boolean') return variant;
    if (
      typeof variant === 'string' &&
      (isFeatureFlagVariant(variant) || isTargetedDebugLogFlagVariants(variant))
    ) {
      return variant;
    }
    logger.error(
      `Unsupported feature flag variant \`${variant}\` for flag \`${key}\`. Use \`getUnconstrainedFlagVariant\` if this is the value you were expecting.`,
    );
    return false;
  }

  /** The value as the service gave it, for flags with variants of their own. */
  getUnconstrainedFlagVariant(key: string): unknown {
    // Does not ask for a ready adapter: before the start this gives undefined instead of throwing.
    return this._cache.get(key);
  }

  setOverrides(overrides: FeatureFlagOverrides) {
    this._overrides = overrides;
  }

  isFeatureEnabled(key: string): boolean {
    const override = this._overrides[key];
    // An override of `false` counts too, hence the test for undefined. A key with an override can
    // be read before the start.
    if (override !== undefined) return override;
    const variant = this.getFlagVariant(key);
    // 'off' is a non-empty string and would pass as true without its own test.
    return variant !== 'off' && Boolean(variant);
  }

  isDebugLogVariantEnabled(variantName: TargetedDebugLogFlagVariants): boolean {
    return this.getFlagVariant(FeatureFlag.TargetedDebugLogs) === variantName;
  }

  addChangeHandler(handler: FeatureFlagChangeHandler) {
    this.getReadyAdapter().addChangeHandler(handler);
  }

  removeChangeHandler(handler: FeatureFlagChangeHandler) {
    this.getReadyAdapter().removeChangeHandler(handler);
  }

  private getReadyAdapter() {
    if (!this._clientAdapter) {
      throw new Error(
        'The feature flags client has not started initializing, you need to call `initialize`',
      );
    }
    if (this._isInitializing) {
      throw new Error('The feature flags client is still initializing');
    }
    return this._clientAdapter;
  }

  private resetFlagsVariantsCache() {
    const adapter = this.getReadyAdapter();
    this._cache.clear();
    // Only keys listed in `FeatureFlag` are read, so `getFlagVariant` answers `false` for any
    // other key.
    for (const key of Object.values(FeatureFlag)) {
      this._cache.set(key, adapter.getFlagVariant(key));
    }
  }
}

export const featureFlags = new FeatureFlags();

/** Older shortcut for the operation of `featureFlags`. */
export const isFeatureEnabled = (key: string) => featureFlags.isFeatureEnabled(key);
