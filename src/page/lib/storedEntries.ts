import { isRecord } from '@/libs/utils/records';

/** Entries by account or company; also of those that aren't signed in. */
export type StoredEntries<Entry> = Readonly<Record<string, Entry>>;

/** What local storage holds under the key, empty when there is nothing; throws if it isn't JSON. */
export const readStoredEntries = <Entry>(key: string): StoredEntries<Entry> => {
  const stored: unknown = JSON.parse(localStorage.getItem(key) ?? '{}');
  return isRecord(stored) ? (stored as StoredEntries<Entry>) : {};
};

export const storeEntries = <Entry>(key: string, entries: StoredEntries<Entry>): void => {
  localStorage.setItem(key, JSON.stringify(entries));
};
