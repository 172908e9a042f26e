import { readStoredJson } from '@/libs/web/readStoredJson';

const KEPT = 100;

/** What the program has kept on this machine, also before it was quit and started again. */
export const readStoredList = <Item>(
  key: string,
  isItem: (stored: unknown) => stored is Item,
): Item[] => {
  const stored = readStoredJson(key);
  return Array.isArray(stored) ? stored.filter(isItem) : [];
};

/** Keeps the latest of the items. */
export const storeList = (key: string, items: readonly unknown[]): void => {
  try {
    localStorage.setItem(key, JSON.stringify(items.slice(-KEPT)));
  } catch {
    // With a full disk only a restart forgets them.
  }
};
