import type { FeatureFlagOverrides } from '@/libs/featureFlags/FeatureFlagClientAdapter';
import { isRecord } from '@/libs/utils/records';
import { readStoredJson } from './readStoredJson';

const STORAGE_KEY = 'featureFlags';

const isOverrides = (value: unknown): value is FeatureFlagOverrides =>
  isRecord(value) && Object.values(value).every((entry) => typeof entry === 'boolean');

export const getFeatureFlagsOverrides = (): FeatureFlagOverrides | undefined => {
  const overrides = readStoredJson(STORAGE_KEY);
  return isOverrides(overrides) ? overrides : undefined;
};

export const setFeatureFlagsOverrides = (overrides: FeatureFlagOverrides) =>
  localStorage.setItem(STORAGE_KEY, JSON.stringify(overrides));

export const getAreFeatureFlagsOverridesEnabled = () => Boolean(localStorage.getItem(STORAGE_KEY));

export const disableFeatureFlagOverrides = () => localStorage.removeItem(STORAGE_KEY);
