import { readStoredList, storeList } from '../answers/storedList';

const STORAGE_KEY = 'serviceClock';

/** Milliseconds. After a longer wait nobody knows when the service did what was asked. */
const PROMPT = 5000;
/** Milliseconds. A clock that is off by more is soon put right, and then the difference would do harm. */
const MOST = 3 * 60_000;

const isNumber = (stored: unknown): stored is number => typeof stored === 'number';

let lead: number | undefined;

/** Learns how far the service's clock is ahead, from what it did at `doneAt` when it was asked at `askedAt`. */
export const compareClocks = (askedAt: number, doneAt: number): void => {
  const now = Date.now();
  if (now - askedAt > PROMPT || Math.abs(doneAt - now) > MOST) return;
  lead = doneAt - now;
  storeList(STORAGE_KEY, [lead]);
};

/** The present moment as the service would write it: the computer's clock may be minutes off. */
export const getServiceTime = (): number => {
  lead ??= readStoredList(STORAGE_KEY, isNumber)[0] ?? 0;
  return Date.now() + lead;
};
