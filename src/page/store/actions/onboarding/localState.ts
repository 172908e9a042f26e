import { readStoredEntries, type StoredEntries, storeEntries } from '../../../lib/storedEntries';

const STORAGE_KEY = 'onboardingState';

/** By account. */
type OnboardingLocalState = StoredEntries<{ completed?: boolean }>;

/** Which accounts have seen the introduction on this machine; throws if that can't be read. */
export const getOnboardingLocalState = (): OnboardingLocalState => readStoredEntries(STORAGE_KEY);

export const setOnboardingLocalState = (newState: OnboardingLocalState = {}): void =>
  storeEntries(STORAGE_KEY, { ...getOnboardingLocalState(), ...newState });
