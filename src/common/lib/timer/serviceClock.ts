import { readStoredList, storeList } from '../answers/storedList';

const STORAGE_KEY = 'serviceClock';

/** Milliseconds. A clock that is off by more is soon put right, and then the difference would do harm. */
const MOST = 3 * 60_000;

const isNumber = (stored: unknown): stored is number => typeof stored === 'number';

let lead: number | undefined;

const getLead = (): number => {
  lead ??= readStoredList(STORAGE_KEY, isNumber)[0] ?? 0;
  return lead;
};

/** Learns how far the service's clock is ahead, from what it did at `doneAt` when it was asked at `askedAt`. */
export const compareClocks = (askedAt: number, doneAt: number): void => {
  const now = Date.now();
  if (Math.abs(doneAt - now) > MOST) return;
  // Nobody knows when between the two it was done, so what is known stays as far as it can be true.
  lead = Math.min(doneAt - askedAt, Math.max(doneAt - now, getLead()));
  storeList(STORAGE_KEY, [lead]);
};

/** The present moment as the service would write it: the computer's clock may be minutes off. */
export const getServiceTime = (): number => Date.now() + getLead();
