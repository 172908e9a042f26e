import type { Timer } from '@/libs/types/timer';
import { readStoredList, storeList } from '../../lib/answers/storedList';
import { emptyOnSignOut } from '../../lib/request/sessionCaches';

const STORAGE_KEY = 'timersSeenRunning';
const isId = (stored: unknown): stored is string => typeof stored === 'string';

/** Ids of the account's timers that this program has seen running, and whose end it may correct. */
let seenRunning: Set<string> | undefined;
emptyOnSignOut(() => {
  seenRunning = undefined;
  storeList(STORAGE_KEY, []);
});

const getSeen = () => {
  seenRunning ??= new Set(readStoredList(STORAGE_KEY, isId));
  return seenRunning;
};

export const noteRunning = (timers: readonly Timer[]): void => {
  const news = timers.filter(({ _id }) => !getSeen().has(_id));
  if (news.length === 0) return;
  for (const { _id } of news) getSeen().add(_id);
  storeList(STORAGE_KEY, [...getSeen()]);
};

/** Whoever types the hours of an entry has settled what its finished timers are worth. */
export const settleTimers = (timers: readonly Timer[], entryId: string): void => {
  for (const { _id, active, external_meta } of timers) {
    if (!active && external_meta?.id === entryId) getSeen().delete(_id);
  }
  storeList(STORAGE_KEY, [...getSeen()]);
};

export const wasSeenRunning = ({ _id }: Timer): boolean => getSeen().has(_id);
