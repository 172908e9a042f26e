import { emptyOnSignOut } from './sessionCaches';

const DEFAULT_LIFETIME_SECONDS = 10;

const texts = new Map<string, string>();
const expiryTimers = new Map<string, ReturnType<typeof setTimeout>>();

type CachedResponse = {
  key: string;
  /** Anything but text is kept as its JSON text. */
  value: unknown;
  /** Lifetime in seconds. */
  expiry?: number;
};

export const getCachedResponse = (key: string): string | undefined => texts.get(key);

export const purgeCachedResponse = (key: string): void => {
  clearTimeout(expiryTimers.get(key));
  expiryTimers.delete(key);
  texts.delete(key);
};

export const setCachedResponse = ({
  key,
  value,
  expiry = DEFAULT_LIFETIME_SECONDS,
}: CachedResponse): void => {
  if (!key) return;
  purgeCachedResponse(key);
  texts.set(key, typeof value === 'string' ? value : JSON.stringify(value));
  expiryTimers.set(
    key,
    setTimeout(() => purgeCachedResponse(key), expiry * 1000),
  );
};

emptyOnSignOut(() => {
  for (const key of texts.keys()) purgeCachedResponse(key);
});
