import type { FeatureFlagOverrides } from '@/libs/featureFlags/FeatureFlagClientAdapter';

const STORAGE_KEY = 'featureFlags';

const isOverrides = (value: unknown): value is FeatureFlagOverrides =>
  typeof value === 'object' &&
  value !== null &&
  Object.values(value).every((entry) => typeof entry === 'boolean');

/** Text that can't be read counts as no entry: the page waits for this answer to be drawn. */
export const getFeatureFlagsOverrides = (): FeatureFlagOverrides | undefined => {
  try {
    const overrides: unknown = JSON.parse(localStorage.getItem(STORAGE_KEY) ?? 'null');
    return isOverrides(overrides) ? overrides : undefined;
  } catch {
    return undefined;
  }
};

export const setFeatureFlagsOverrides = (overrides: FeatureFlagOverrides) =>
  localStorage.setItem(STORAGE_KEY, JSON.stringify(overrides));

export const getAreFeatureFlagsOverridesEnabled = () => Boolean(localStorage.getItem(STORAGE_KEY));

export const disableFeatureFlagOverrides = () => localStorage.removeItem(STORAGE_KEY);
