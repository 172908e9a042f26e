/*
 * Checks `FeatureFlags` against a hand-made adapter whose values, overrides and moment of start
 * each test chooses. The tests build their own `FeatureFlags`, so no cache or override passes from
 * one to the next. They cover how raw values are read, which source wins, what waiting callers
 * see, and when the cache is filled again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { logger } from '@/libs/logger/logger';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { FeatureFlag, TargetedDebugLogFlagVariants } from './FeatureFlag';
import type { FeatureFlagClientAdapter, FeatureFlagOverrides } from './FeatureFlagClientAdapter';
import { FeatureFlags } from './featureFlags';

const identity = { cid: 1, admin_id: 2, name: 'Ada', account_type_id: 1 };

/**
 * `variants` is looked up on each call, so a test can change a value later and see whether the
 * cache notices. `started` holds `initialize` back until the test lets it go.
 */
const createAdapter = (
  variants: Record<string, unknown>,
  overrides?: FeatureFlagOverrides,
  started = Promise.resolve(),
) => {
  let isReady = false;
  return {
    // A getter, because a plain property would keep the `false` it was created with.
    get isReady() {
      return isReady;
    },
    async initialize() {
      await started;
      isReady = true;
      return { overrides };
    },
    getFlagVariant: vi.fn((key: string) => variants[key]),
    identify: vi.fn(async () => {}),
    addChangeHandler: vi.fn(),
    removeChangeHandler: vi.fn(),
  } satisfies FeatureFlagClientAdapter;
};

beforeEach(() => {
  vi.spyOn(logger, 'warn').mockReturnValue();
  vi.spyOn(logger, 'error').mockReturnValue();
});

// Only falsy values and 'off' count as disabled, so the debug variant 'Disabled' reads as enabled.
// 'purple' and null are refused by `getFlagVariant` but come back untouched from
// `getUnconstrainedFlagVariant`.
test.each([
  [true, true, true],
  [false, false, false],
  ['on', 'on', true],
  ['gentle-refresh', 'gentle-refresh', true],
  ['off', 'off', false],
  [TargetedDebugLogFlagVariants.Disabled, 'Disabled', true],
  [undefined, false, false],
  ['purple', false, false],
  [null, false, false],
])('the value %s reads as %s, enabled: %s', async (value, variant, isEnabled) => {
  const flags = new FeatureFlags();
  await flags.initialize(createAdapter({ [FeatureFlag.TagGroups]: value }));
  expect(flags.getFlagVariant(FeatureFlag.TagGroups)).toBe(variant);
  expect(flags.isFeatureEnabled(FeatureFlag.TagGroups)).toBe(isEnabled);
  expect(flags.getUnconstrainedFlagVariant(FeatureFlag.TagGroups)).toBe(value);
});

test('an override wins over the service, also before the start', async () => {
  const flags = new FeatureFlags();
  flags.setOverrides({ [FeatureFlag.DraftStatus]: true });
  expect(flags.isFeatureEnabled(FeatureFlag.DraftStatus)).toBe(true);
  // Without an override the read goes on to the adapter check, which throws before the start.
  expect(() => flags.isFeatureEnabled(FeatureFlag.TagGroups)).toThrow('has not started');

  await flags.initialize(
    createAdapter({ [FeatureFlag.TagGroups]: true }, { [FeatureFlag.TagGroups]: false }),
  );
  // The adapter's overrides replace the earlier set as a whole, so `DraftStatus` falls back to the
  // cache, where it has no value.
  expect(flags.isFeatureEnabled(FeatureFlag.DraftStatus)).toBe(false);
  expect(flags.isFeatureEnabled(FeatureFlag.TagGroups)).toBe(false);
  // `getFlagVariant` does not look at overrides and still gives the service's value.
  expect(flags.getFlagVariant(FeatureFlag.TagGroups)).toBe(true);
});

test('whoever waits for the start can read flags; a second start is ignored', async () => {
  const start = promiseWithResolvers<void>();
  const flags = new FeatureFlags();
  // Waiting begins before `initialize` is called, which works because the promise exists from
  // construction on.
  const read = flags.waitForReady().then(() => flags.isFeatureEnabled(FeatureFlag.TagGroups));
  const starting = flags.initialize(
    createAdapter({ [FeatureFlag.TagGroups]: true }, undefined, start.promise),
  );
  // The first call is still pending here, so this one returns with a warning and its empty adapter
  // is never used.
  await flags.initialize(createAdapter({}));
  expect(() => flags.getFlagVariant(FeatureFlag.TagGroups)).toThrow('still initializing');

  start.resolve();
  await starting;
  // True shows that the cache was already filled when the waiting caller went on.
  expect(await read).toBe(true);
  expect(logger.warn).toHaveBeenCalledOnce();
});

test('values are asked for once per identity, and stay when its switch fails', async () => {
  const variants: Record<string, unknown> = { [FeatureFlag.TagGroups]: false };
  const adapter = createAdapter(variants);
  const flags = new FeatureFlags();
  await flags.initialize(adapter);

  variants[FeatureFlag.TagGroups] = true;
  // The service has a new value by now, but the failed switch must leave the cached `false` in
  // place.
  adapter.identify.mockRejectedValueOnce(new Error('no answer'));
  await expect(flags.identify(identity)).rejects.toThrow('no answer');
  expect(flags.isFeatureEnabled(FeatureFlag.TagGroups)).toBe(false);

  await flags.identify(identity);
  expect(flags.isFeatureEnabled(FeatureFlag.TagGroups)).toBe(true);
  // One round of questions for the start and one for the successful switch; the failed switch and
  // the reads add none.
  expect(adapter.getFlagVariant).toHaveBeenCalledTimes(2 * Object.keys(FeatureFlag).length);
});
